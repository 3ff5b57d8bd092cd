import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = {
  /** Nothing shows for an empty text. */
  text: string | null | undefined;
  icon?: IconName;
};

/** What went wrong, said where it was pressed. */
export function ErrorLine({ text, icon = 'alert-circle' }: Props) {
  const styles = useErrorLineStyles();
  const { theme } = useTheme();
  if (!text) return null;
  return (
    <View style={styles.box} role="alert">
      <Icon name={icon} size={18} color={theme.colors.error} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const createErrorLineStyles = ({ isDark, colors, spacing, borderRadius, fontSize }: Theme) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.errorAlpha(0.1),
    },
    text: {
      flexShrink: 1,
      // The plain red is too weak on its own tint.
      color: isDark ? colors.errorLight : colors.errorDark,
      fontSize: fontSize.md,
      lineHeight: 19,
    },
  });

const useErrorLineStyles = makeStyles(createErrorLineStyles);
