import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../../ui/theme';

type Props = {
  label: string;
  icon?: IconName;
  /** Leads to more choices, which show or not. */
  isOpen?: boolean;
  /** Left out for chips that do something instead of choosing. */
  isChosen?: boolean;
  onPress: () => void;
};

export function FilterChip({ label, icon, isOpen, isChosen, onPress }: Props) {
  const styles = useFilterChipStyles();
  const color = isChosen ? styles.chosenText : styles.text;
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-pressed={isChosen}
      aria-expanded={isOpen}
      style={({ pressed }) => [styles.chip, isChosen && styles.chosen, pressed && styles.pressed]}
    >
      {icon && <Icon name={icon} size={16} style={color} />}
      <Text style={[styles.label, color]}>{label}</Text>
      {isOpen !== undefined && (
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={14} style={color} />
      )}
    </Pressable>
  );
}

/** Chips over as many lines as they need. */
export function Chips({ children }: PropsWithChildren) {
  const styles = useFilterChipStyles();
  return <View style={styles.chips}>{children}</View>;
}

const createFilterChipStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    chip: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      paddingHorizontal: spacing.lg,
      borderRadius: 22,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    chosen: { backgroundColor: colors.primary, borderColor: colors.primary },
    pressed: { opacity: 0.75 },
    label: { fontSize: fontSize.md, lineHeight: 18, fontWeight: fontWeight.medium },
    text: { color: colors.textMuted },
    chosenText: { color: colors.textInverse },
  });

const useFilterChipStyles = makeStyles(createFilterChipStyles);
