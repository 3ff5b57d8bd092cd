import { StyleSheet, Text, View } from 'react-native';
import { type TextKey, useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { PASSWORD_CHECKS } from './password';

const TEXTS: Record<keyof typeof PASSWORD_CHECKS, TextKey> = {
  minLength: 'auth.signup.passwordRequirements.minLength',
  uppercase: 'auth.signup.passwordRequirements.uppercase',
  lowercase: 'auth.signup.passwordRequirements.lowercase',
  digit: 'auth.signup.passwordRequirements.digit',
  special: 'auth.signup.passwordRequirements.special',
};

/** What a new password needs, ticked off while it is typed; shows as soon as there is a text. */
export function PasswordRequirements({ password }: { password: string }) {
  const styles = useRequirementsStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  if (!password) return null;
  const title = t('auth.signup.passwordRequirements.title');
  return (
    <View style={styles.panel} role="list" aria-label={title}>
      <Text style={styles.title}>{title}</Text>
      {Object.entries(PASSWORD_CHECKS).map(([name, holds]) => {
        const isMet = holds(password);
        return (
          <View key={name} style={styles.row} role="listitem">
            <Icon
              name={isMet ? 'checkmark-circle' : 'ellipse-outline'}
              size={16}
              color={isMet ? theme.colors.success : theme.colors.textSecondary}
            />
            <Text style={[styles.text, isMet && styles.met]}>
              {t(TEXTS[name as keyof typeof TEXTS])}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const createRequirementsStyles = ({
  assets,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    panel: {
      gap: spacing.xs,
      paddingVertical: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.primaryAlpha(0.08),
    },
    title: {
      color: assets.colors.authText,
      fontSize: fontSize.sm,
      fontWeight: fontWeight.semibold,
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    text: { flexShrink: 1, color: assets.colors.authTextMuted, fontSize: fontSize.sm },
    met: { color: colors.success },
  });

const useRequirementsStyles = makeStyles(createRequirementsStyles);
