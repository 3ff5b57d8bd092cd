import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { makeStyles, type Theme } from '../../ui/theme';
import { GENDER_OPTIONS } from './choices';

type Props = { value: string; onChoose: (value: string) => void };

export function GenderRow({ value, onChoose }: Props) {
  const styles = useGenderStyles();
  const { t } = useI18n();
  const label = t('screens.privacy.fields.gender');
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.row} role="radiogroup" aria-label={label}>
        {GENDER_OPTIONS.map((option) => {
          const isChosen = option.value === value;
          return (
            <Pressable
              key={option.value}
              onPress={() => onChoose(option.value)}
              role="radio"
              aria-checked={isChosen}
              aria-label={t(option.text)}
              style={[styles.button, isChosen && styles.chosen]}
            >
              <Text style={[styles.text, isChosen && styles.chosenText]} numberOfLines={1}>
                {t(option.text)}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const createGenderStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    field: { gap: spacing.xs },
    label: { color: colors.textMuted, fontSize: fontSize.sm, fontWeight: fontWeight.medium },
    row: { flexDirection: 'row', gap: spacing.sm },
    button: {
      flex: 1,
      minHeight: 46,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.xs,
      borderRadius: borderRadius.full,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
    },
    chosen: { borderColor: colors.primary, backgroundColor: colors.primaryAlpha(0.16) },
    text: { color: colors.text, fontSize: fontSize.md },
    chosenText: { color: colors.primary, fontWeight: fontWeight.semibold },
  });

const useGenderStyles = makeStyles(createGenderStyles);
