import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  StyleSheet,
  type TextInputInstance,
  View,
} from 'react-native';
import { type TextKey, useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { askAuth } from '../authRequest';
import { CodeBoxes } from '../code/CodeBoxes';
import { CODE_LENGTH, EMPTY_BOXES } from '../code/codeDigits';
import { AuthEmblem, AuthHeading } from '../parts/AuthHeading';
import { AuthCard, AuthScreen } from '../parts/AuthScreen';
import { EmailField } from '../parts/EmailField';
import { ErrorLine } from '../parts/ErrorLine';
import { LinkButton } from '../parts/LinkButton';
import { PasswordField } from '../parts/PasswordField';
import { PasswordRequirements } from '../parts/PasswordRequirements';
import { isStrongPassword } from '../parts/password';
import { RESEND_PAUSE, ResendLink } from '../parts/ResendLink';
import { useCountdown } from '../parts/useCountdown';
import { useShake } from '../parts/useShake';
import type { AuthReply } from '../records';
import { codeOf, refusalText } from '../refusalText';
import { useLater, useReturnToLogin } from '../signInFlow';

/** Replaces a forgotten password by an e-mailed code. */
export function ForgotPasswordScreen() {
  const styles = useForgotPasswordStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const returnToLogin = useReturnToLogin();
  const firstBox = useRef<{ focus: () => void }>(null);
  const confirmField = useRef<TextInputInstance>(null);
  const { shake, shaken } = useShake('code');
  const [step, setStep] = useState<1 | 2 | 'done'>(1);
  const [email, setEmail] = useState('');
  const [boxes, setBoxes] = useState(EMPTY_BOXES);
  const [new_password, setNewPassword] = useState('');
  const [confirm_password, setConfirmPassword] = useState('');
  /** What the reset sends back from the answer to the latest code request. */
  const [{ temp_token, user_id }, setHandOver] = useState<
    Pick<AuthReply, 'temp_token' | 'user_id'>
  >({});
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState('');
  const [cooldown, startCooldown] = useCountdown(0);
  useLater(step === 'done', 2000, returnToLogin);

  const emptyBoxes = () => {
    setBoxes(EMPTY_BOXES);
    firstBox.current?.focus();
  };

  const sendCode = async () => {
    setBusy(true);
    setError('');
    const answer = await askAuth('ApiForgotPassword', { email });
    setBusy(false);
    const { success, temp_token, user_id } = answer.reply;
    if (success) {
      setHandOver({ temp_token, user_id });
      startCooldown(RESEND_PAUSE);
    }
    return answer;
  };

  const handleSendCode = async () => {
    if (isBusy) return;
    if (!email.trim()) return setError(t('auth.errors.missing_credentials'));
    const answer = await sendCode();
    if (answer.reply.success) setStep(2);
    else setError(refusalText(t, 'passwordResetCode', codeOf(answer)));
  };

  const handleResendCode = async () => {
    if (cooldown > 0 || isBusy) return;
    const { reply, isFailure } = await sendCode();
    if (isFailure) return setError(t('auth.errors.network_error'));
    if (!reply.success) return setError(refusalText(t, 'passwordResetCode', reply.error));
    emptyBoxes();
  };

  const firstProblem = (): TextKey | null => {
    if (boxes.join('').length !== CODE_LENGTH) return 'auth.forgotPassword.errors.invalid_code';
    if (!temp_token || !user_id) return 'auth.errors.session_expired';
    if (!isStrongPassword(new_password)) return 'auth.forgotPassword.errors.password_weak';
    if (new_password !== confirm_password) return 'auth.forgotPassword.errors.password_mismatch';
    return null;
  };

  const handleResetPassword = async () => {
    if (isBusy) return;
    const problem = firstProblem();
    setError(problem ? t(problem) : '');
    if (problem === 'auth.forgotPassword.errors.invalid_code') shake();
    if (problem || !temp_token || !user_id) return;
    setBusy(true);
    const answer = await askAuth('ApiResetPassword', {
      temp_token,
      user_id,
      code: boxes.join(''),
      new_password,
      confirm_password,
    });
    setBusy(false);
    if (answer.reply.success) return setStep('done');
    const code = codeOf(answer);
    setError(refusalText(t, 'passwordReset', code));
    if (code !== 'invalid_code') return;
    emptyBoxes();
    shake();
  };

  /** Typing takes the last message away. */
  const typed = (set: (text: string) => void) => (text: string) => {
    set(text);
    setError('');
  };

  if (step === 'done')
    return (
      <AuthScreen emblem={<Icon name="checkmark-circle" size={84} color={theme.colors.success} />}>
        <AuthCard>
          <AuthHeading
            title={t('auth.forgotPassword.success')}
            subtitle={t('auth.forgotPassword.backToLogin')}
          />
          <ActivityIndicator size="small" color={theme.colors.primary} />
        </AuthCard>
      </AuthScreen>
    );

  const isMismatch = !!confirm_password && confirm_password !== new_password;
  return (
    <AuthScreen emblem={<AuthEmblem icon="key-outline" />}>
      <AuthCard>
        <AuthHeading
          title={t('auth.forgotPassword.title')}
          subtitle={t(step === 1 ? 'auth.forgotPassword.subtitle' : 'auth.forgotPassword.codeSent')}
        />
        {step === 1 ? (
          <EmailField
            label={t('auth.forgotPassword.emailPlaceholder')}
            value={email}
            onChangeText={typed(setEmail)}
            isWrong={!!error && !email}
            returnKeyType="send"
            onSubmitEditing={handleSendCode}
          />
        ) : (
          <>
            <Animated.View style={shaken}>
              <CodeBoxes
                ref={firstBox}
                label={t('auth.forgotPassword.enterCode')}
                boxes={boxes}
                onChange={(next) => {
                  setBoxes(next);
                  setError('');
                }}
                isWrong={!!error}
                isBusy={isBusy}
                backspaceGoesBack
              />
            </Animated.View>
            <View style={styles.links}>
              <LinkButton
                title={t('auth.pin.forgot.resetFields')}
                disabled={isBusy}
                onPress={() => {
                  setError('');
                  emptyBoxes();
                }}
              />
              <ResendLink pause={cooldown} isBusy={isBusy} onPress={handleResendCode} />
            </View>
            <PasswordField
              kind="new"
              label={t('auth.forgotPassword.newPasswordPlaceholder')}
              placeholder={t('auth.forgotPassword.newPasswordPlaceholder')}
              value={new_password}
              onChangeText={typed(setNewPassword)}
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => confirmField.current?.focus()}
            />
            <PasswordRequirements password={new_password} />
            <PasswordField
              ref={confirmField}
              kind="new"
              icon="shield-checkmark-outline"
              label={t('auth.forgotPassword.confirmNewPasswordPlaceholder')}
              placeholder={t('auth.forgotPassword.confirmNewPasswordPlaceholder')}
              value={confirm_password}
              onChangeText={typed(setConfirmPassword)}
              error={isMismatch ? t('auth.forgotPassword.errors.password_mismatch') : null}
              returnKeyType="done"
              onSubmitEditing={handleResetPassword}
            />
          </>
        )}
        <ErrorLine text={error} />
        <Button
          title={t(
            step === 1 ? 'auth.forgotPassword.sendCode' : 'auth.forgotPassword.resetPassword',
          )}
          icon="arrow-forward"
          iconAtEnd
          busy={isBusy}
          disabled={isBusy}
          onPress={step === 1 ? handleSendCode : handleResetPassword}
        />
        <LinkButton
          icon="arrow-back"
          title={t('auth.forgotPassword.backToLogin')}
          onPress={returnToLogin}
        />
      </AuthCard>
    </AuthScreen>
  );
}

const createForgotPasswordStyles = ({ spacing }: Theme) =>
  StyleSheet.create({
    links: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      justifyContent: 'space-between',
      marginVertical: -spacing.sm,
    },
  });

const useForgotPasswordStyles = makeStyles(createForgotPasswordStyles);
