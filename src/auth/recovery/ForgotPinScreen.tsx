import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, Text, type TextInputInstance, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import type { AuthRoutes } from '../../ui/navigation/routes';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme } from '../../ui/theme';
import { askAuth } from '../authRequest';
import { CodeBoxes } from '../code/CodeBoxes';
import { codeDigits, EMPTY_BOXES } from '../code/codeDigits';
import { AuthHeading } from '../parts/AuthHeading';
import { AuthCard, AuthScreen } from '../parts/AuthScreen';
import { EmailField } from '../parts/EmailField';
import { ErrorLine } from '../parts/ErrorLine';
import { LinkButton } from '../parts/LinkButton';
import { RESEND_PAUSE, ResendLink } from '../parts/ResendLink';
import { useCountdown } from '../parts/useCountdown';
import { PIN_LENGTH } from '../pin/pinRules';
import { refusalText } from '../refusalText';
import { useLater, useReturnToLogin } from '../signInFlow';

/** Replaces a forgotten PIN by an e-mailed code. */
export function ForgotPinScreen() {
  const styles = useForgotPinStyles();
  const { t, language } = useI18n();
  const { params } = useRoute<RouteProp<AuthRoutes, 'ForgotPin'>>();
  /** The step before has already sent the code. */
  const isCodeSent = params?.startStep === 2;
  const returnToLogin = useReturnToLogin();
  const firstBox = useRef<{ focus: () => void }>(null);
  const confirmField = useRef<TextInputInstance>(null);
  const [step, setStep] = useState(isCodeSent ? 2 : 1);
  const [email, setEmail] = useState(params?.email ?? '');
  const [boxes, setBoxes] = useState(EMPTY_BOXES);
  const [newPin, setNewPin] = useState('');
  const [confirmPin, setConfirmPin] = useState('');
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState('');
  const [info, setInfo] = useState(isCodeSent ? t('auth.pin.forgot.success') : '');
  const [isDone, setDone] = useState(false);
  const [cooldown, startCooldown] = useCountdown(isCodeSent ? RESEND_PAUSE : 0);
  useLater(isDone, 1200, returnToLogin);

  const begin = () => {
    setBusy(true);
    setError('');
    setInfo('');
  };

  const handleSend = async () => {
    if (isBusy) return;
    if (!email.trim()) return setError(t('auth.errors.missing_credentials'));
    begin();
    const { reply, isFailure } = await askAuth('ApiAuthForgotPinCode', {
      email,
      preferred_lang: language,
    });
    setBusy(false);
    if (!reply.success)
      return setError(
        refusalText(t, isFailure ? 'pinResetCodeFailure' : 'pinResetCode', reply.error),
      );
    setInfo(t('auth.pin.forgot.success'));
    setStep(2);
    startCooldown(RESEND_PAUSE);
  };

  const handleResetPin = async () => {
    if (isBusy || isDone) return;
    const code = boxes.join('');
    if ([code, newPin, confirmPin].some((digits) => digits.length !== PIN_LENGTH))
      return setError(t('auth.pin.errors.invalid_pin_format'));
    if (newPin !== confirmPin) return setError(t('auth.pin.errors.pin_mismatch'));
    begin();
    const { reply, isFailure } = await askAuth('ApiAuthResetPin', { email, code, new_pin: newPin });
    setBusy(false);
    if (!reply.success)
      return setError(refusalText(t, isFailure ? 'pinResetFailure' : 'pinReset', reply.error));
    setInfo(t('auth.pin.forgot.resetSuccess'));
    setDone(true);
  };

  const pinField = {
    placeholder: '******',
    icon: 'keypad-outline',
    isRound: true,
    secureTextEntry: true,
    keyboardType: 'number-pad',
    inputMode: 'numeric',
    autoComplete: 'off',
  } as const;

  return (
    <AuthScreen>
      <AuthCard>
        <AuthHeading
          title={t('auth.pin.forgot.title')}
          subtitle={t(step === 1 ? 'auth.pin.forgot.subtitle' : 'auth.pin.forgot.enterCode')}
        />
        {step === 1 ? (
          <EmailField
            label={t('auth.pin.forgot.emailPlaceholder')}
            value={email}
            onChangeText={setEmail}
            returnKeyType="send"
            onSubmitEditing={handleSend}
          />
        ) : (
          <>
            <View style={styles.codeHead}>
              <Text style={styles.label}>{t('auth.pin.forgot.codeLabel')}</Text>
              <LinkButton
                title={t('auth.pin.forgot.resetFields')}
                disabled={isBusy}
                onPress={() => {
                  setBoxes(EMPTY_BOXES);
                  setError('');
                  firstBox.current?.focus();
                }}
              />
            </View>
            <CodeBoxes
              ref={firstBox}
              label={t('auth.pin.forgot.codeLabel')}
              boxes={boxes}
              onChange={(typed) => {
                setBoxes(typed);
                setError('');
              }}
            />
            <TextField
              {...pinField}
              label={t('auth.pin.forgot.newPin')}
              value={newPin}
              onChangeText={(text) => setNewPin(codeDigits(text))}
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={() => confirmField.current?.focus()}
            />
            <TextField
              {...pinField}
              ref={confirmField}
              label={t('auth.pin.forgot.confirmPin')}
              value={confirmPin}
              onChangeText={(text) => setConfirmPin(codeDigits(text))}
              returnKeyType="done"
              onSubmitEditing={handleResetPin}
            />
          </>
        )}
        <ErrorLine text={error} />
        {!!info && (
          <Text style={styles.info} role="status">
            {info}
          </Text>
        )}
        <Button
          title={t(step === 1 ? 'auth.pin.forgot.send' : 'auth.pin.forgot.reset')}
          icon={step === 1 ? 'send' : 'key-outline'}
          busy={isBusy}
          disabled={isBusy}
          onPress={step === 1 ? handleSend : handleResetPin}
        />
        <View style={styles.links}>
          {step === 2 && (
            <ResendLink kind="pin" pause={cooldown} isBusy={isBusy} onPress={handleSend} />
          )}
          <LinkButton title={t('auth.login.title')} onPress={returnToLogin} />
        </View>
      </AuthCard>
    </AuthScreen>
  );
}

const createForgotPinStyles = ({ assets, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    codeHead: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      marginBottom: -spacing.md,
    },
    label: {
      color: assets.colors.authTextMuted,
      fontSize: fontSize.sm,
      fontWeight: fontWeight.medium,
    },
    info: { color: assets.colors.authText, fontSize: fontSize.md, textAlign: 'center' },
    links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around' },
  });

const useForgotPinStyles = makeStyles(createForgotPinStyles);
