import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, Alert, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { AuthRoutes } from '../../ui/navigation/routes';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { askAuth } from '../authRequest';
import { AuthHeading } from '../parts/AuthHeading';
import { AuthScreen } from '../parts/AuthScreen';
import { ErrorLine } from '../parts/ErrorLine';
import { LinkButton } from '../parts/LinkButton';
import { useShake } from '../parts/useShake';
import type { AuthReply } from '../records';
import { refusalText } from '../refusalText';
import { useAuthNavigation, useCompleteSignIn, useExpiry } from '../signInFlow';
import { PinPad } from './PinPad';
import { PIN_LENGTH, type PinKey, pressKey } from './pinRules';
import { SignInPhoto } from './SignInPhoto';

/** The second step of a sign-in: the account's PIN. */
export function PinEntryScreen() {
  const styles = usePinEntryStyles();
  const { theme } = useTheme();
  const { t, language } = useI18n();
  const navigation = useAuthNavigation();
  const complete = useCompleteSignIn();
  const { params } = useRoute<RouteProp<AuthRoutes, 'PinEntry'>>();
  const { temp_token, user_id, username = '', email = '' } = params;
  const { shake, shaken } = useShake('pin');
  const [entered, setEntered] = useState('');
  const [isVerifying, setVerifying] = useState(false);
  const [isSendingCode, setSendingCode] = useState(false);
  const [message, setMessage] = useState('');
  /** A refusal that doesn't count them leaves these as they were. */
  const [triesLeft, setTriesLeft] = useState(0);
  const [lockMinutes, setLockMinutes] = useState(0);
  const noteExpiry = useExpiry();

  const handleError = ({ error, remaining_attempts, lockout_minutes }: AuthReply) => {
    setMessage(refusalText(t, 'pinEntry', error));
    setEntered('');
    shake();
    if (remaining_attempts !== undefined) setTriesLeft(remaining_attempts);
    if (lockout_minutes !== undefined) setLockMinutes(lockout_minutes);
    noteExpiry(error);
  };

  const verifyPin = async (pin: string) => {
    setVerifying(true);
    try {
      const { reply, isFailure } = await askAuth('ApiAuthVerifyPin', { temp_token, user_id, pin });
      if (isFailure) console.error('PIN verification error:', reply.error);
      if (reply.success) await complete(reply, { withPush: true });
      else handleError(reply);
    } catch (error) {
      console.error('Unexpected error:', (error as Error).message);
      handleError({ success: false, error: 'server_error' });
    }
    setVerifying(false);
  };

  const press = (key: PinKey) => {
    if (entered.length === PIN_LENGTH) return;
    const next = pressKey(entered, key);
    setMessage('');
    setEntered(next);
    if (next.length === PIN_LENGTH) void verifyPin(next);
  };

  const sendCode = async () => {
    if (isSendingCode) return;
    setSendingCode(true);
    const { reply, isFailure } = await askAuth('ApiAuthForgotPinCode', {
      email,
      preferred_lang: language,
    });
    setSendingCode(false);
    if (reply.success) return navigation.navigate('ForgotPin', { email, startStep: 2 });
    setMessage(t(isFailure ? 'auth.errors.network_error' : 'auth.errors.unknown'));
  };

  const handleForgotPin = () => {
    if (!email) return navigation.navigate('ForgotPin');
    Alert.alert(t('auth.pin.forgot.confirmTitle'), t('auth.pin.forgot.confirmMessage'), [
      { text: t('auth.pin.forgot.confirmNo'), style: 'cancel' },
      { text: t('auth.pin.forgot.confirmYes'), onPress: sendCode },
    ]);
  };

  const isLocked = lockMinutes !== 0;
  return (
    <AuthScreen>
      <View style={styles.header}>
        <SignInPhoto {...params} size={64} />
        <AuthHeading
          title={t('auth.pin.entry.greeting', { username })}
          subtitle={t('auth.pin.entry.title')}
        />
      </View>
      <PinPad
        count={entered.length}
        onKey={press}
        isWrong={!!message}
        disabled={isVerifying || isLocked}
        isDimmed={isLocked}
        shaken={shaken}
      >
        {isVerifying ? (
          <ActivityIndicator size="large" color={theme.colors.primary} />
        ) : (
          <>
            <ErrorLine text={message} />
            {triesLeft > 0 && (
              <Text style={styles.triesLeft} role="status">
                {t('auth.pin.entry.remainingAttempts', { count: triesLeft })}
              </Text>
            )}
            {isLocked && (
              <ErrorLine
                icon="lock-closed"
                text={t('auth.pin.entry.accountLocked', { minutes: lockMinutes })}
              />
            )}
          </>
        )}
      </PinPad>
      <LinkButton title={t('auth.pin.entry.forgotPin')} onPress={handleForgotPin} />
    </AuthScreen>
  );
}

const createPinEntryStyles = ({ assets, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    header: { alignItems: 'center', gap: spacing.sm },
    triesLeft: {
      color: assets.colors.authTextMuted,
      fontSize: fontSize.md,
      fontWeight: fontWeight.medium,
    },
  });

const usePinEntryStyles = makeStyles(createPinEntryStyles);
