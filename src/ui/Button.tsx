import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';
import { Icon, type IconName } from './icons/Icon';
import { makeStyles, type Theme, useTheme } from './theme';

type Props = {
  title: string;
  onPress: () => void;
  icon?: IconName;
  /** Puts the icon behind the title, as an arrow that leads on. */
  iconAtEnd?: boolean;
  isRound?: boolean;
  kind?: 'primary' | 'quiet' | 'danger';
  /** Shows that the pressed action runs; further presses do nothing meanwhile. */
  busy?: boolean;
  /** Stands beside the spinner where the action takes its time. */
  busyTitle?: string;
  disabled?: boolean;
};

/** The button that saves, sends or goes on. */
export function Button({
  title,
  onPress,
  icon,
  iconAtEnd = false,
  isRound = false,
  kind = 'primary',
  busy = false,
  busyTitle,
  disabled = false,
}: Props) {
  const styles = useButtonStyles();
  const { theme } = useTheme();
  const color = {
    primary: theme.colors.textInverse,
    quiet: theme.colors.text,
    danger: theme.colors.error,
  }[kind];
  const shownTitle = busy ? busyTitle : title;
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled || busy}
      role="button"
      aria-label={title}
      aria-busy={busy}
      aria-disabled={disabled || busy}
      style={({ pressed }) => [
        styles.button,
        styles[kind],
        iconAtEnd && styles.iconAtEnd,
        isRound && styles.round,
        (disabled || pressed) && { opacity: disabled ? 0.45 : 0.75 },
      ]}
    >
      {busy ? (
        <ActivityIndicator color={color} />
      ) : (
        icon && <Icon name={icon} size={18} color={color} />
      )}
      {!!shownTitle && (
        <Text style={[styles.title, { color }]} numberOfLines={1}>
          {shownTitle}
        </Text>
      )}
    </Pressable>
  );
}

const createButtonStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    button: {
      minHeight: 48,
      paddingHorizontal: spacing.lg,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    iconAtEnd: { flexDirection: 'row-reverse' },
    round: { borderRadius: borderRadius.full, paddingHorizontal: spacing.md },
    primary: { backgroundColor: colors.primary, borderColor: colors.primary },
    quiet: { backgroundColor: colors.surface2, borderColor: colors.borderLight },
    danger: { backgroundColor: colors.errorAlpha(0.12), borderColor: colors.errorAlpha(0.55) },
    title: { fontSize: fontSize.base, fontWeight: fontWeight.semibold, flexShrink: 1 },
  });

const useButtonStyles = makeStyles(createButtonStyles);
