import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';

export type Choice<Value> = { value: Value; label: string; icon?: IconName };

type Props<Value> = {
  /** What is chosen. */
  title: string;
  choices: readonly Choice<Value>[];
  chosen: Value | null;
  onChoose: (value: Value) => void;
};

/** One out of several, all in view at once. */
export function Choices<Value extends string | number>({
  title,
  choices,
  chosen,
  onChoose,
}: Props<Value>) {
  const styles = useChoicesStyles();
  return (
    <View style={styles.group} role="radiogroup" aria-label={title}>
      <Text style={styles.title} aria-hidden>
        {title}
      </Text>
      <View style={styles.choices}>
        {choices.map(({ value, label, icon }) => {
          const isChosen = value === chosen;
          const text = isChosen ? styles.chosenText : styles.text;
          return (
            <Pressable
              key={value}
              onPress={() => onChoose(value)}
              role="radio"
              aria-checked={isChosen}
              style={({ pressed }) => [
                styles.choice,
                isChosen && styles.chosen,
                pressed && styles.pressed,
              ]}
            >
              {icon && <Icon name={icon} size={16} color={text.color} />}
              <Text style={[styles.label, text]}>{label}</Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const createChoicesStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    group: { gap: spacing.sm },
    title: { color: colors.textMuted, fontSize: fontSize.md, fontWeight: fontWeight.medium },
    choices: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    choice: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 14,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
    },
    chosen: { borderColor: colors.primary, backgroundColor: colors.primary },
    pressed: { opacity: 0.75 },
    label: { fontSize: fontSize.md, lineHeight: 19 },
    text: { color: colors.textMuted },
    chosenText: { color: colors.textInverse, fontWeight: fontWeight.semibold },
  });

const useChoicesStyles = makeStyles(createChoicesStyles);
