import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { useTheme } from '../../ui/theme';

type Props = {
  icon: IconName;
  label: string;
  /** Live: it sends. Off: it doesn't. Chosen: its panel is open, or it isn't as usual. */
  look?: 'live' | 'off' | 'chosen';
  onPress: () => void;
};

/** A round control with its name below, which always has room for two lines. */
export function CallControl({ icon, label, look, onPress }: Props) {
  const { colors } = useTheme().theme;
  const isChosen = look === 'chosen';
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-pressed={look === 'chosen' || undefined}
      onPress={onPress}
      style={({ pressed }) => [styles.control, pressed && styles.pressed]}
    >
      <View
        style={[
          styles.disc,
          look === 'live' && { borderWidth: 1.5, borderColor: colors.success },
          look === 'off' && {
            borderWidth: 1.5,
            borderColor: colors.error,
            backgroundColor: colors.errorAlpha(0.2),
          },
          isChosen && styles.chosen,
        ]}
      >
        <Icon
          name={icon}
          size={25}
          color={look === 'off' ? '#ff7b7b' : isChosen ? '#14161b' : '#fff'}
        />
      </View>
      <Text aria-hidden numberOfLines={2} style={styles.label}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  control: { flex: 1, minWidth: 0, alignItems: 'center', gap: 6 },
  disc: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
  },
  chosen: { backgroundColor: '#fff' },
  label: {
    minHeight: 32,
    // A long word may reach into the gaps beside it.
    maxWidth: '125%',
    textAlign: 'center',
    color: '#fff',
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '500',
  },
  pressed: { opacity: 0.75 },
});
