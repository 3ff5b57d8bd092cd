import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { CountBadge } from './CountBadge';
import { EMOJI_FONT } from './icons/emojiFont';
import { Icon, type IconName } from './icons/Icon';
import { makeStyles, type Theme, useTheme } from './theme';

export type Chip<Value> = {
  value: Value;
  label: string;
  icon?: IconName;
  emoji?: string;
  count?: number;
};

type Props<Value> = {
  chips: readonly Chip<Value>[];
  selected: Value;
  onSelect: (value: Value) => void;
};

/** One choice out of a few, in a row that scrolls sideways when it is too long. */
export function ChipRow<Value extends string | number>({
  chips,
  selected,
  onSelect,
}: Props<Value>) {
  const styles = useChipRowStyles();
  const { theme } = useTheme();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}
      role="tablist"
    >
      {chips.map(({ value, label, icon, emoji, count = 0 }) => {
        const isSelected = value === selected;
        const color = isSelected ? theme.colors.textInverse : theme.colors.textMuted;
        return (
          <Pressable
            key={value}
            onPress={() => onSelect(value)}
            role="tab"
            aria-selected={isSelected}
            style={[styles.chip, isSelected && styles.selected]}
          >
            {icon && <Icon name={icon} size={16} color={color} />}
            {emoji && <Text style={[styles.label, EMOJI_FONT]}>{emoji}</Text>}
            <Text style={[styles.label, { color }]}>{label}</Text>
            <CountBadge count={count} />
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const createChipRowStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: { flexGrow: 0 },
    chips: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingVertical: spacing.xs },
    chip: {
      minHeight: 40,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs + 2,
      paddingHorizontal: spacing.lg,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    selected: { backgroundColor: colors.primary, borderColor: colors.primary },
    label: { fontSize: fontSize.md, fontWeight: fontWeight.medium },
  });

const useChipRowStyles = makeStyles(createChipRowStyles);
