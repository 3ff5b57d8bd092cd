import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { makeStyles, type Theme } from '../theme';
import { useCardStyles } from './Card';
import type { ListRowProps } from './ListRow';
import { RowLayout } from './RowLayout';

/**
 * People, posts, offers, quotes and products: a card each. Rows lie 8 apart, which is the list's
 * business. Like a `ListRow` it is called by what it shows.
 */
export const CardRow = memo(function CardRow({
  onPress,
  onLongPress,
  opens = false,
  action,
  disabled = false,
  ...texts
}: ListRowProps) {
  const card = useCardStyles();
  const styles = useCardRowStyles();
  const row = onPress ? (
    <Pressable
      onPress={onPress}
      onLongPress={onLongPress}
      delayLongPress={350}
      disabled={disabled}
      role="button"
      aria-disabled={disabled}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, disabled && styles.disabled]}
    >
      <RowLayout {...texts} hasChevron={opens} />
    </Pressable>
  ) : (
    <View style={styles.row}>
      <RowLayout {...texts} />
    </View>
  );
  return (
    <View style={[card.surface, styles.card]}>
      {row}
      {action && <View style={styles.action}>{action}</View>}
    </View>
  );
});

const createCardRowStyles = ({ spacing, borderRadius }: Theme) =>
  StyleSheet.create({
    card: { flexDirection: 'row' },
    row: {
      flex: 1,
      minWidth: 0,
      minHeight: 64,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.xs,
      borderRadius: borderRadius.xl - 1,
    },
    pressed: { opacity: 0.75 },
    disabled: { opacity: 0.45 },
    action: { justifyContent: 'center', paddingRight: spacing.md },
  });

const useCardRowStyles = makeStyles(createCardRowStyles);
