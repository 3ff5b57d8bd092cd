import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from './icons/Icon';
import { makeStyles, type Theme } from './theme';

type Props<Value> = {
  segments: readonly { value: Value; label: string; icon?: IconName }[];
  selected: Value;
  onSelect: (value: Value) => void;
  /** What is chosen between: "View". */
  label?: string;
};

/** Two to four views of one place, side by side over the whole width; more belong in a `ChipRow`. */
export function Segments<Value extends string | number>({
  segments,
  selected,
  onSelect,
  label,
}: Props<Value>) {
  const styles = useSegmentsStyles();
  return (
    <View style={styles.track} role="tablist" aria-label={label}>
      {segments.map(({ value, label: text, icon }) => {
        const isSelected = value === selected;
        return (
          <Pressable
            key={value}
            onPress={() => onSelect(value)}
            role="tab"
            aria-selected={isSelected}
            style={({ pressed }) => [
              styles.segment,
              isSelected && styles.selected,
              pressed && styles.pressed,
            ]}
          >
            {icon && <Icon name={icon} size={18} style={isSelected ? styles.on : styles.off} />}
            <Text style={[styles.text, isSelected ? styles.on : styles.off]}>{text}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const createSegmentsStyles = ({ isDark, colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    track: {
      flexDirection: 'row',
      gap: 4,
      padding: 4,
      borderRadius: 26,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    segment: {
      // As wide as its word needs: the longest one would run into the next otherwise.
      flexGrow: 1,
      flexShrink: 1,
      flexBasis: 'auto',
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.sm,
      borderRadius: 22,
    },
    selected: { backgroundColor: isDark ? colors.primaryAlpha(0.22) : colors.white },
    pressed: { opacity: 0.75 },
    text: {
      flexShrink: 1,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    on: { color: isDark ? colors.primaryLight : colors.primary },
    off: { color: colors.textMuted },
  });

const useSegmentsStyles = makeStyles(createSegmentsStyles);
