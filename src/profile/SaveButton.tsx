import { useI18n } from '../i18n';
import { Button } from '../ui/Button';

type Props = { isSaved: boolean; isBusy: boolean; disabled?: boolean; onPress: () => void };

/** Saves, and says for a moment that it did. */
export function SaveButton({ isSaved, isBusy, disabled, onPress }: Props) {
  const { t } = useI18n();
  return (
    <Button
      title={t(isSaved ? 'screens.privacy.saved' : 'screens.privacy.save')}
      icon={isSaved ? 'checkmark' : 'save-outline'}
      kind={isSaved ? 'quiet' : 'primary'}
      onPress={onPress}
      busy={isBusy}
      disabled={disabled}
    />
  );
}
