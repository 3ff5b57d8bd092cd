import { useRef, useState } from 'react';
import { StyleSheet, Text, type TextInputInstance, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { useLatest } from '../../ui/loading/useLatest';
import { makeStyles, type Theme } from '../../ui/theme';
import { askAuth } from '../authRequest';
import { EmailField } from '../parts/EmailField';
import { ErrorLine } from '../parts/ErrorLine';
import { LinkButton } from '../parts/LinkButton';
import { PasswordField } from '../parts/PasswordField';
import type { AuthReply } from '../records';
import { refusalText } from '../refusalText';
import { openSecondStep, useAuthNavigation } from '../signInFlow';

/** The e-mail address and the password, the first step of a sign-in. */
export function FormSignin() {
  const styles = useFormconnexionStyles();
  const { t } = useI18n();
  const navigation = useAuthNavigation();
  const passwordField = useRef<TextInputInstance>(null);
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [refusal, setRefusal] = useState<AuthReply | null>(null);
  const [isBusy, setBusy] = useState(false);
  const latest = useLatest();

  const handleLogin = async () => {
    if (isBusy) return;
    if (!email || !password) return setRefusal({ success: false, error: 'missing_credentials' });
    setBusy(true);
    setRefusal(null);
    const isCurrent = latest.begin();
    const { reply } = await askAuth('ApiAuthLogin', { email, password });
    // Whoever went over to signing up meanwhile isn't called back.
    if (!isCurrent()) return;
    setBusy(false);
    if (reply.success) openSecondStep(navigation, reply, email);
    else setRefusal(reply);
  };

  const message = () => {
    if (!refusal) return null;
    const { lockout_minutes: minutes, remaining_days: days } = refusal;
    if (minutes !== undefined) return t('auth.errors.pin_locked_minutes', { minutes });
    if (days !== undefined) return t('auth.errors.account_banned_days', { days });
    return refusalText(t, 'signIn', refusal.error);
  };
  const { remaining_attempts: triesLeft = 0, lockout_hours: hours } = refusal ?? {};

  return (
    <View role="form" aria-label={t('auth.login.title')} style={styles.form}>
      <EmailField
        label={t('auth.login.emailPlaceholder')}
        value={email}
        onChangeText={setEmail}
        isWrong={!!refusal && !email}
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => passwordField.current?.focus()}
      />
      <PasswordField
        ref={passwordField}
        kind="current"
        label={t('auth.login.passwordPlaceholder')}
        placeholder={t('auth.login.passwordPlaceholder')}
        value={password}
        onChangeText={setPassword}
        isWrong={!!refusal && !password}
        returnKeyType="go"
        onSubmitEditing={handleLogin}
      />
      <ErrorLine text={message()} />
      {triesLeft > 0 && (
        <Text style={styles.triesLeft} role="status">
          {t('auth.login.attemptsRemaining', { count: triesLeft })}
        </Text>
      )}
      {hours !== undefined && (
        <ErrorLine icon="lock-closed" text={t('auth.login.accountLocked', { hours })} />
      )}
      <LinkButton
        title={t('auth.login.forgotPassword')}
        onPress={() => navigation.navigate('ForgotPassword')}
      />
      <Button
        title={t('auth.login.submit')}
        icon="arrow-forward"
        iconAtEnd
        busy={isBusy}
        disabled={isBusy}
        onPress={handleLogin}
      />
    </View>
  );
}

const createFormconnexionStyles = ({ spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    form: { gap: spacing.md },
    triesLeft: {
      color: '#f59e0b',
      fontSize: fontSize.md,
      fontWeight: fontWeight.medium,
      textAlign: 'center',
    },
  });

const useFormconnexionStyles = makeStyles(createFormconnexionStyles);
