import { type TextKey, useI18n } from '../../i18n';
import type { IconName } from '../icons/Icon';
import { ScreenWrapper } from '../topBar';
import { ContentState } from './ContentState';

type Props = {
  title: TextKey;
  icon?: IconName;
  /** The area belongs to another app; otherwise it is on its way here. */
  isElsewhere?: boolean;
};

/** A titled screen that says in one sentence that its area isn't here. */
export function PlainScreen({ title, icon = 'hourglass-outline', isElsewhere = false }: Props) {
  const { t } = useI18n();
  return (
    <ScreenWrapper title={t(title)}>
      <ContentState
        state="empty"
        icon={icon}
        title={t(isElsewhere ? 'common.labels.notHere' : 'common.labels.comingSoon')}
      />
    </ScreenWrapper>
  );
}
