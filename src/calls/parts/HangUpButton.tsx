import { Pressable, StyleSheet } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';

/** The only filled red of a call. */
export function HangUpButton({ size = 72, onPress }: { size?: number; onPress: () => void }) {
  const { t } = useI18n();
  return (
    <Pressable
      role="button"
      aria-label={t('screens.call.hangUp')}
      onPress={onPress}
      style={({ pressed }) => [
        styles.disc,
        { width: size, height: size, borderRadius: size / 2 },
        pressed && styles.pressed,
      ]}
    >
      <Icon name="call" size={Math.round(size * 0.45)} color="#fff" style={styles.down} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#ef4444',
    boxShadow: '0 4px 24px rgba(239, 68, 68, 0.45)',
  },
  down: { transform: [{ rotate: '135deg' }] },
  pressed: { opacity: 0.75 },
});
