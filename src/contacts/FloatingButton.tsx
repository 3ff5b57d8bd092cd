import { Pressable, StyleSheet } from 'react-native';
import { Icon, type IconName } from '../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../ui/theme';

type Props = { icon: IconName; label: string; onPress: () => void };

/** A round button that lies over a list. */
export function FloatingButton({ icon, label, onPress }: Props) {
  const styles = useFloatingButtonStyles();
  const { theme } = useTheme();
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon name={icon} size={24} color={theme.colors.white} />
    </Pressable>
  );
}

const createFloatingButtonStyles = ({ colors, shadows }: Theme) =>
  StyleSheet.create({
    button: {
      width: 56,
      height: 56,
      borderRadius: 28,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primary,
      ...shadows.lg,
    },
    pressed: { opacity: 0.8 },
  });

const useFloatingButtonStyles = makeStyles(createFloatingButtonStyles);
