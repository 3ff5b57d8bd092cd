import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { useTheme } from '../../ui/theme';

type Props = {
  icon: IconName;
  label: string;
  size?: number;
  /** Off: it doesn't send. Chosen: what it opens is open. Raised: the own hand is up. */
  look?: 'off' | 'chosen' | 'raised' | 'plain';
  onPress: () => void;
};

/** A round button of a meeting; its name is only heard. */
export function BarButton({ icon, label, size = 44, look, onPress }: Props) {
  const { colors } = useTheme().theme;
  const faces = {
    off: { backgroundColor: colors.errorAlpha(0.25) },
    chosen: { backgroundColor: colors.primary },
    raised: { backgroundColor: colors.success },
    plain: { backgroundColor: 'transparent' },
  };
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-pressed={look === 'chosen' || look === 'raised' || undefined}
      onPress={onPress}
      style={({ pressed }) => [
        styles.disc,
        { width: size, height: size, borderRadius: size / 2 },
        look && faces[look],
        pressed && styles.pressed,
      ]}
    >
      <Icon
        name={icon}
        size={Math.round(size * 0.46)}
        color={look === 'off' ? '#ff7b7b' : look === 'raised' ? '#08210f' : '#fff'}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#2c3038' },
  pressed: { opacity: 0.75 },
});
