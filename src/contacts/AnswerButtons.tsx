import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useI18n } from '../i18n';
import { Icon } from '../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../ui/theme';

export type RequestAnswer = 'accept' | 'reject';

type Props = { name: string; isBusy: boolean; onAnswer: (answer: RequestAnswer) => void };

/** Takes somebody into the contacts, or not. */
export function AnswerButtons({ name, isBusy, onAnswer }: Props) {
  const styles = useAnswerButtonsStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const buttons = [
    {
      answer: 'accept',
      icon: 'checkmark',
      label: t('common.buttons.approve'),
      color: theme.colors.white,
      style: styles.accept,
    },
    {
      answer: 'reject',
      icon: 'close',
      label: t('common.buttons.reject'),
      color: theme.colors.textMuted,
      style: styles.reject,
    },
  ] as const;
  return (
    <View style={styles.buttons}>
      {buttons.map(({ answer, icon, label, color, style }) => (
        <Pressable
          key={answer}
          onPress={() => onAnswer(answer)}
          disabled={isBusy}
          role="button"
          aria-label={`${label}: ${name}`}
          aria-busy={isBusy}
          style={({ pressed }) => [styles.touchArea, pressed && styles.pressed]}
        >
          <View style={[styles.button, style]}>
            {isBusy ? (
              <ActivityIndicator size="small" color={color} />
            ) : (
              <Icon name={icon} size={20} color={color} />
            )}
          </View>
        </Pressable>
      ))}
    </View>
  );
}

const createAnswerButtonsStyles = ({ colors, spacing, assets }: Theme) =>
  StyleSheet.create({
    buttons: { flexDirection: 'row', gap: spacing.xs },
    touchArea: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
    button: {
      width: 40,
      height: 40,
      borderRadius: 20,
      borderWidth: 1,
      alignItems: 'center',
      justifyContent: 'center',
    },
    accept: {
      backgroundColor: assets.colors.authBorder,
      borderColor: assets.colors.authBorder,
    },
    reject: { backgroundColor: colors.panelSurface, borderColor: colors.borderFocus },
    pressed: { opacity: 0.75 },
  });

const useAnswerButtonsStyles = makeStyles(createAnswerButtonsStyles);
