import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from './icons/Icon';
import { useSlowly } from './loading/useSlowly';
import { makeStyles, type Theme } from './theme';

export type ButtonKind = 'primary' | 'quiet' | 'danger';

export type ButtonProps = {
  title: string;
  onPress: () => void;
  icon?: IconName;
  /** Puts the icon behind the title, as an arrow that leads on. */
  iconAtEnd?: boolean;
  /** One filled button a view; the others are quiet, those that destroy something tinted red. */
  kind?: ButtonKind;
  /** For rows and cards: 36 high, with a touch area of 44. */
  isSmall?: boolean;
  /** Says more than the title where several buttons have the same one: "Follow Marco". */
  label?: string;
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
  kind = 'primary',
  isSmall = false,
  label = title,
  busy = false,
  busyTitle,
  disabled = false,
}: ButtonProps) {
  const styles = useButtonStyles();
  const isSlow = useSlowly(busy);
  const { color } = styles[`${kind}Title`];
  const shownTitle = (busy && busyTitle) || title;
  const showsTitle = !isSlow || !!busyTitle;
  const iconSize = isSmall ? 16 : 18;
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled || busy}
      role="button"
      aria-label={label}
      aria-busy={busy}
      aria-disabled={disabled || busy}
      style={isSmall && styles.touchArea}
    >
      {({ pressed }) => (
        <View
          style={[
            styles.button,
            isSmall && styles.small,
            styles[kind],
            iconAtEnd && styles.iconAtEnd,
            pressed && styles.pressed,
            disabled && styles.disabled,
          ]}
        >
          {isSlow && (
            <View style={!busyTitle && styles.spinner}>
              <ActivityIndicator size={isSmall ? 16 : 20} color={color} />
            </View>
          )}
          {icon && !isSlow && <Icon name={icon} size={iconSize} color={color} />}
          {/* The hidden title keeps the width, so that nothing beside the button moves. */}
          <Text
            style={[
              styles.title,
              isSmall && styles.smallTitle,
              { color },
              !showsTitle && styles.hidden,
            ]}
          >
            {shownTitle}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

const createButtonStyles = ({
  isDark,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    // Reaches over the row's own padding: browsers know no touch area beyond the part itself.
    touchArea: { paddingVertical: 4, marginVertical: -4 },
    button: {
      minHeight: 48,
      paddingHorizontal: spacing.xl,
      paddingVertical: spacing.sm,
      borderRadius: borderRadius.xxl,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    small: {
      minHeight: 36,
      paddingHorizontal: spacing.lg,
      paddingVertical: 6,
      borderRadius: 18,
      gap: 6,
    },
    iconAtEnd: { flexDirection: 'row-reverse' },
    pressed: { opacity: 0.75 },
    disabled: { opacity: 0.45 },
    primary: { backgroundColor: colors.primary },
    // The line keeps it apart from a dark card, which is nearly as dark.
    quiet: { backgroundColor: colors.surface2, borderWidth: 1, borderColor: colors.borderLight },
    danger: { backgroundColor: colors.errorAlpha(0.12) },
    title: {
      flexShrink: 1,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    smallTitle: { fontSize: fontSize.md, lineHeight: 18 },
    primaryTitle: { color: colors.textInverse },
    quietTitle: { color: colors.text },
    dangerTitle: { color: isDark ? colors.errorLight : colors.errorDark },
    hidden: { opacity: 0 },
    spinner: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
    },
  });

const useButtonStyles = makeStyles(createButtonStyles);
