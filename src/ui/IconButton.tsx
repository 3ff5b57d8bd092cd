import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from './icons/Icon';
import { useTheme } from './theme';

type Props = {
  icon: IconName;
  /** What a screen reader says, with what it is about: "Delete: Plan.pdf". */
  label: string;
  onPress: () => void;
  color?: string;
  disabled?: boolean;
};

/** A bare glyph to press, for a row's second action; bars and sheets have a `RoundButton`. */
export function IconButton({ icon, label, onPress, color, disabled = false }: Props) {
  const { theme } = useTheme();
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled}
      role="button"
      aria-label={label}
      aria-disabled={disabled}
      style={({ pressed }) => [styles.button, { opacity: disabled ? 0.45 : pressed ? 0.6 : 1 }]}
    >
      <Icon name={icon} size={20} color={color ?? theme.colors.textSecondary} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
