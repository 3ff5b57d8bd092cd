import { Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../ui/IconButton';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { RoundFace } from '../../ui/RoundFace';
import { makeStyles, type Theme } from '../../ui/theme';

const LONG_PRESS_MS = 500;

type Props = {
  icon: IconName;
  title: string;
  subtitle?: string;
  onPress: () => void;
  /** Changes what the row stands for, by a long press or the row's own button. */
  edit?: { label: string; onPress: () => void };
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
  edit,
  isCompact = false,
  isDestructive = false,
  isLast = false,
}: Props) {
  const styles = useActionRowStyles();
  const size = isCompact ? 40 : 46;
  const row = (
    <Pressable
      onPress={onPress}
      onLongPress={edit?.onPress}
      delayLongPress={LONG_PRESS_MS}
      role="button"
      style={({ pressed }) => [
        styles.row,
        { height: size + 16 },
        !!edit && styles.beside,
        pressed && styles.pressed,
      ]}
    >
      <RoundFace size={size}>
        <Icon
          name={icon}
          size={isCompact ? 18 : 20}
          style={isDestructive ? styles.destructive : styles.accent}
        />
      </RoundFace>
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
  if (!edit) return row;
  return (
    <View style={styles.line}>
      {row}
      <View style={styles.edit}>
        <IconButton icon="create-outline" {...edit} />
      </View>
    </View>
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
    line: { flexDirection: 'row' },
    beside: { flex: 1 },
    edit: {
      justifyContent: 'center',
      paddingRight: spacing.sm,
      borderBottomWidth: 1,
      borderBottomColor: colors.hairline,
    },
    pressed: { opacity: 0.75 },
    texts: {
      flex: 1,
      alignSelf: 'stretch',
      justifyContent: 'center',
      gap: 2,
      paddingRight: spacing.lg,
      borderBottomWidth: 1,
      borderBottomColor: colors.hairline,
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
