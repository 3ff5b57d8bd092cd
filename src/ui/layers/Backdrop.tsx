import { Pressable, StyleSheet } from 'react-native';
import { useI18n } from '../../i18n';

/** Everything beside a sheet or a card: a touch there closes it. The keyboard has Escape for that. */
export function Backdrop({ onPress }: { onPress: () => void }) {
  const { t } = useI18n();
  return (
    <Pressable
      style={StyleSheet.absoluteFill}
      onPress={onPress}
      aria-label={t('common.close')}
      tabIndex={-1}
    />
  );
}
