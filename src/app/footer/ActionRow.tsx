import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

const LONG_PRESS_MS = 500;

type Props = {
  icon: IconName;
  title: string;
  subtitle?: string;
  onPress: () => void;
  onLongPress?: () => void;
  /** The smaller row of the slot editor. */
  isCompact?: boolean;
  isDestructive?: boolean;
  /** Nothing follows that a line would part it from. */
  isLast?: boolean;
};

/** A line of the create menu: a glyph on the theme's round button, title and subtitle. */
export function ActionRow({
  icon,
  title,
  subtitle,
  onPress,
  onLongPress,
  isCompact = false,
  isDestructive = false,
  isLast = false,
}: Props) {
  const styles = useActionRowStyles();
  const { theme } = useTheme();
  const size = isCompact ? 40 : 46;
  return (
    <Pressable
      onPress={onPress}
      onLongPress={onLongPress}
      delayLongPress={LONG_PRESS_MS}
      role="button"
      aria-label={title}
      style={({ pressed }) => [styles.row, { height: size + 16 }, pressed && styles.pressed]}
    >
      <View style={[styles.glyph, { width: size, height: size }]}>
        <Image
          source={theme.assets.icons.keypadButton}
          style={[styles.face, { width: size, height: size }]}
        />
        <Icon
          name={icon}
          size={isCompact ? 18 : 20}
          style={isDestructive ? styles.destructive : styles.accent}
        />
      </View>
      <View style={[styles.texts, isLast && styles.last]}>
        <Text style={[styles.title, isDestructive && styles.destructive]} numberOfLines={1}>
          {title}
        </Text>
        {subtitle !== undefined && (
          <Text style={styles.subtitle} numberOfLines={1}>
            {subtitle}
          </Text>
        )}
      </View>
    </Pressable>
  );
}

const createActionRowStyles = ({ colors, spacing, fontSize, fontWeight, assets }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingLeft: spacing.lg,
      // A long press would otherwise select the text.
      userSelect: 'none',
    },
    pressed: { backgroundColor: colors.primaryAlpha(0.1) },
    glyph: { alignItems: 'center', justifyContent: 'center' },
    face: { position: 'absolute' },
    texts: {
      flex: 1,
      alignSelf: 'stretch',
      justifyContent: 'center',
      gap: 2,
      paddingRight: spacing.lg,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: assets.colors.authDivider,
    },
    last: { borderBottomWidth: 0 },
    title: {
      color: assets.colors.authText,
      fontSize: fontSize.base,
      lineHeight: 21,
      fontWeight: fontWeight.semibold,
    },
    subtitle: { color: assets.colors.authTextMuted, fontSize: fontSize.sm, lineHeight: 17 },
    accent: { color: assets.colors.keypadIcon },
    destructive: { color: colors.error },
  });

const useActionRowStyles = makeStyles(createActionRowStyles);
