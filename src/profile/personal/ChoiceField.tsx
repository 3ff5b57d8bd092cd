import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = {
  label: string;
  options: readonly { value: string; text: string }[];
  value: string;
  /** What stands for a value that is none of the options. */
  text: string;
  onChoose: (value: string) => void;
};

/** A field with a list below it. */
export function ChoiceField({ label, options, value, text, onChoose }: Props) {
  const styles = useChoiceFieldStyles();
  const { theme } = useTheme();
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.all}>
      <Pressable
        onPress={() => setOpen(!isOpen)}
        role="combobox"
        aria-label={text ? `${label}: ${text}` : label}
        aria-expanded={isOpen}
        style={[styles.field, isOpen && styles.open]}
      >
        <Text style={[styles.value, !text && styles.placeholder]} numberOfLines={1}>
          {text || label}
        </Text>
        <Icon
          name={isOpen ? 'chevron-up' : 'chevron-down'}
          size={20}
          color={theme.colors.textSecondary}
        />
      </Pressable>
      {isOpen && (
        <ScrollView
          style={styles.list}
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          // React Native knows the options, but not what holds them.
          role={'listbox' as 'list'}
          aria-label={label}
        >
          {options.map((option) => {
            const isChosen = option.value === value;
            return (
              <Pressable
                key={option.value}
                onPress={() => {
                  setOpen(false);
                  onChoose(option.value);
                }}
                role="option"
                aria-selected={isChosen}
                style={({ pressed }) => [
                  styles.option,
                  isChosen && styles.chosen,
                  pressed && styles.pressed,
                ]}
              >
                <Text style={[styles.value, isChosen && styles.chosenText]}>{option.text}</Text>
              </Pressable>
            );
          })}
        </ScrollView>
      )}
    </View>
  );
}

const createChoiceFieldStyles = ({
  assets,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    all: { gap: spacing.xs },
    field: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
    },
    open: { borderColor: colors.primary },
    value: { flex: 1, color: colors.text, fontSize: fontSize.base, lineHeight: 22 },
    placeholder: { color: assets.colors.authPlaceholder },
    list: {
      maxHeight: 200,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
    },
    option: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: spacing.md,
    },
    chosen: { backgroundColor: colors.primaryAlpha(0.14) },
    chosenText: { color: colors.primary, fontWeight: fontWeight.semibold },
    pressed: { opacity: 0.75 },
  });

const useChoiceFieldStyles = makeStyles(createChoiceFieldStyles);
