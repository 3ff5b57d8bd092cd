import { Pressable, StyleSheet, Text } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = { title: string; onPress: () => void; icon?: IconName; disabled?: boolean };

/** A way out of a form, as text. */
export function LinkButton({ title, onPress, icon, disabled = false }: Props) {
  const styles = useLinkButtonStyles();
  const { theme } = useTheme();
  return (
    <Pressable
      onPress={onPress}
      disabled={disabled}
      role="button"
      aria-label={title}
      aria-disabled={disabled}
      style={({ pressed }) => [styles.link, (disabled || pressed) && styles.faded]}
    >
      {icon && <Icon name={icon} size={17} color={theme.colors.accentSoft} />}
      <Text style={styles.title}>{title}</Text>
    </Pressable>
  );
}

const createLinkButtonStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    link: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
      paddingHorizontal: spacing.sm,
    },
    title: { color: colors.accentSoft, fontSize: fontSize.md, fontWeight: fontWeight.semibold },
    faded: { opacity: 0.5 },
  });

const useLinkButtonStyles = makeStyles(createLinkButtonStyles);
