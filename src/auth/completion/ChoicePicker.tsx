import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { type Choice, choiceText } from './choices';

type Props = {
  label: string;
  options: Choice[];
  value: string;
  onChoose: (value: string) => void;
  isOpen: boolean;
  onToggle: () => void;
  isWrong: boolean;
};

/** A button with the chosen entry; its list opens below it. */
export function ChoicePicker({
  label,
  options,
  value,
  onChoose,
  isOpen,
  onToggle,
  isWrong,
}: Props) {
  const styles = useChoicePickerStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const chosen = options.find((option) => option.value === value);
  const shown = chosen ? choiceText(t, chosen) : label;
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      <Pressable
        onPress={onToggle}
        role="combobox"
        aria-label={chosen ? `${label}: ${shown}` : label}
        aria-expanded={isOpen}
        style={[styles.button, isOpen && styles.open, isWrong && styles.wrong]}
      >
        <Text style={[styles.value, !chosen && styles.placeholder]} numberOfLines={1}>
          {shown}
        </Text>
        <Icon
          name={isOpen ? 'chevron-up' : 'chevron-down'}
          size={20}
          color={theme.assets.colors.authTextMuted}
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
            const isChosen = option === chosen;
            return (
              <Pressable
                key={option.value}
                onPress={() => onChoose(option.value)}
                role="option"
                aria-selected={isChosen}
                style={[styles.option, isChosen && styles.chosen]}
              >
                <Text style={[styles.optionText, isChosen && styles.chosenText]}>
                  {choiceText(t, option)}
                </Text>
              </Pressable>
            );
          })}
        </ScrollView>
      )}
    </View>
  );
}

const createChoicePickerStyles = ({
  assets,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    field: { gap: spacing.xs },
    label: { color: colors.textMuted, fontSize: fontSize.sm, fontWeight: fontWeight.medium },
    button: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.lg,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
    },
    open: { borderColor: colors.primary },
    wrong: { borderColor: colors.error },
    value: { flex: 1, color: colors.text, fontSize: fontSize.base },
    placeholder: { color: assets.colors.authPlaceholder },
    list: {
      maxHeight: 220,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.lg },
    optionText: { color: colors.text, fontSize: fontSize.md },
    chosen: { backgroundColor: colors.primaryAlpha(0.14) },
    chosenText: { color: colors.primary, fontWeight: fontWeight.bold },
  });

const useChoicePickerStyles = makeStyles(createChoicePickerStyles);
