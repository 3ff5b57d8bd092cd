import { type ReactNode, use } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { makeStyles, type Theme } from '../theme';
import { InCardContext } from './inCard';
import { RowLayout, type RowTexts } from './RowLayout';

export type ListRowProps = RowTexts & {
  /** Left out for rows that only tell something. */
  onPress?: () => void;
  onLongPress?: () => void;
  /** A screen opens: the row gets a chevron. */
  opens?: boolean;
  /** A button of its own at the row's end, as `<Button isSmall>`; it isn't part of the press. */
  action?: ReactNode;
  disabled?: boolean;
};

/**
 * A line of a menu, of settings or of a list. It has no name of its own: whoever listens hears all
 * that it shows.
 */
export function ListRow({
  onPress,
  onLongPress,
  opens = false,
  action,
  disabled = false,
  ...texts
}: ListRowProps) {
  const styles = useListRowStyles();
  const isInCard = use(InCardContext);
  const hasDisc = !!texts.icon || !!texts.picture;
  const look = [styles.row, hasDisc && styles.tall, isInCard && styles.inCard];
  const row = onPress ? (
    <Pressable
      onPress={onPress}
      onLongPress={onLongPress}
      delayLongPress={350}
      disabled={disabled}
      role="button"
      aria-disabled={disabled}
      style={({ pressed }) => [
        look,
        !!action && styles.beside,
        pressed && styles.pressed,
        disabled && styles.disabled,
      ]}
    >
      <RowLayout {...texts} hasChevron={opens} />
    </Pressable>
  ) : (
    <View style={[look, !!action && styles.beside]}>
      <RowLayout {...texts} />
    </View>
  );
  if (!action) return row;
  return (
    <View style={styles.withAction}>
      {row}
      <View style={[styles.action, isInCard && styles.ruledAction]}>{action}</View>
    </View>
  );
}

const createListRowStyles = ({ colors, spacing }: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      // The card would cut off a ring around the row.
      outlineOffset: -2,
    },
    tall: { minHeight: 64 },
    inCard: { paddingHorizontal: spacing.lg },
    beside: { flex: 1, paddingRight: 0 },
    pressed: { opacity: 0.75 },
    disabled: { opacity: 0.45 },
    withAction: { flexDirection: 'row' },
    action: { justifyContent: 'center', paddingLeft: spacing.md },
    ruledAction: {
      marginRight: spacing.lg,
      borderTopWidth: 1,
      borderTopColor: colors.hairline,
    },
  });

const useListRowStyles = makeStyles(createListRowStyles);
