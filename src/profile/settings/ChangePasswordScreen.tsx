import { useState } from 'react';
import { Alert, StyleSheet, Text } from 'react-native';
import { useAuth } from '../../auth/AuthProvider';
import { type TextKey, useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { useAction } from '../../ui/loading/useAction';
import { Page } from '../../ui/page/Page';
import { Card } from '../../ui/rows/Card';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme } from '../../ui/theme';
import { changePassword, passwordFailureText } from './changePassword';

const FIELDS = [
  { label: 'auth.login.password', placeholder: 'auth.login.passwordPlaceholder' },
  {
    label: 'auth.forgotPassword.newPassword',
    placeholder: 'auth.forgotPassword.newPasswordPlaceholder',
  },
  {
    label: 'auth.forgotPassword.confirmNewPassword',
    placeholder: 'auth.forgotPassword.confirmNewPasswordPlaceholder',
  },
] as const;

const RULES = [
  'auth.signup.passwordRequirements.minLength',
  'auth.signup.passwordRequirements.uppercase',
  'auth.signup.passwordRequirements.lowercase',
  'auth.signup.passwordRequirements.digit',
  'auth.signup.passwordRequirements.special',
] as const;

const EMPTY = ['', '', ''];

/** The person stays signed in, and on this page, whatever comes of it. */
export function ChangePasswordScreen() {
  const styles = useChangePasswordStyles();
  const { t } = useI18n();
  const { token } = useAuth();
  const [texts, setTexts] = useState(EMPTY);
  const [error, setError] = useState<string | null>(null);
  const [isDone, setDone] = useState(false);

  const { run: handleSubmit, isBusy } = useAction(async () => {
    const [current = '', next = '', confirmation = ''] = texts;
    const wrong: TextKey | null = !texts.every(Boolean)
      ? 'common.errors.required'
      : next !== confirmation
        ? 'auth.signup.errors.password_mismatch'
        : !token
          ? 'auth.errors.invalid_session'
          : null;
    setDone(false);
    setError(wrong && t(wrong));
    if (wrong) return;
    try {
      await changePassword(current, next, confirmation);
    } catch (failure) {
      setError(passwordFailureText(failure, t));
      return;
    }
    setTexts(EMPTY);
    setDone(true);
    Alert.alert(t('common.status.success'), t('settings.account.passwordUpdated'));
  });

  return (
    <Page
      title={t('settings.account.changePassword')}
      end={null}
      foot={<Button title={t('common.buttons.confirm')} onPress={handleSubmit} busy={isBusy} />}
    >
      <Card>
        {FIELDS.map(({ label, placeholder }, index) => (
          <SecretField
            key={label}
            label={t(label)}
            placeholder={t(placeholder)}
            isNew={index > 0}
            value={texts[index] ?? ''}
            onChangeText={(text) => {
              setError(null);
              setTexts((before) => before.map((one, place) => (place === index ? text : one)));
            }}
          />
        ))}
        <ErrorLine text={error} />
        {isDone && (
          <Text style={styles.done} role="status">
            {t('settings.account.passwordUpdated')}
          </Text>
        )}
        <Text style={styles.hint}>{RULES.map((rule) => t(rule)).join(' · ')}</Text>
      </Card>
    </Page>
  );
}

type SecretProps = {
  label: string;
  placeholder: string;
  isNew: boolean;
  value: string;
  onChangeText: (text: string) => void;
};

function SecretField({ isNew, ...field }: SecretProps) {
  const { t } = useI18n();
  const [isShown, setShown] = useState(false);
  return (
    <TextField
      {...field}
      secureTextEntry={!isShown}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete={isNew ? 'new-password' : 'current-password'}
      action={{
        icon: isShown ? 'eye-off-outline' : 'eye-outline',
        label: t(isShown ? 'common.labels.hidePassword' : 'common.labels.showPassword'),
        onPress: () => setShown(!isShown),
      }}
    />
  );
}

const createChangePasswordStyles = ({ isDark, colors, fontSize }: Theme) =>
  StyleSheet.create({
    done: {
      color: isDark ? colors.success : colors.successDark,
      fontSize: fontSize.md,
      lineHeight: 20,
    },
    hint: { color: colors.textSecondary, fontSize: fontSize.sm, lineHeight: 17 },
  });

const useChangePasswordStyles = makeStyles(createChangePasswordStyles);
