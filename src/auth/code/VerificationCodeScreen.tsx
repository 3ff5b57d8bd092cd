import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  Animated,
  StyleSheet,
  Text,
  type TextInputInstance,
  View,
} from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { formatTime } from '../../ui/formatTime';
import { Icon } from '../../ui/icons/Icon';
import type { AuthRoutes } from '../../ui/navigation/routes';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { askAuth } from '../authRequest';
import { AuthEmblem, AuthHeading } from '../parts/AuthHeading';
import { AuthCard, AuthScreen } from '../parts/AuthScreen';
import { ErrorLine } from '../parts/ErrorLine';
import { RESEND_PAUSE, ResendLink } from '../parts/ResendLink';
import { useCountdown } from '../parts/useCountdown';
import { useShake } from '../parts/useShake';
import { codeOf, refusalText } from '../refusalText';
import { startOver, stepParams, useAuthNavigation, useCompleteSignIn } from '../signInFlow';
import { CodeField } from './CodeField';
import { CODE_LENGTH } from './codeDigits';

const LIFETIME = 300;
/** Seconds from which on the clock warns. */
const SOON = 60;

/** Takes the code that was e-mailed after a sign-in or a sign-up. */
export function VerificationCodeScreen() {
  const styles = useVerificationCodeStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const navigation = useAuthNavigation();
  const complete = useCompleteSignIn();
  const { params } = useRoute<RouteProp<AuthRoutes, 'VerificationCode'>>();
  const { temp_token, user_id, google_profile } = params;
  const field = useRef<TextInputInstance>(null);
  const { shake, shaken } = useShake('code');
  const [code, setCode] = useState('');
  const [busy, setBusy] = useState<'checking' | 'resending' | null>(null);
  const [message, setMessage] = useState('');
  const [left, restartClock] = useCountdown(params.code_expires_in ?? LIFETIME);
  const [cooldown, startCooldown] = useCountdown(0);

  const refuse = (text: string) => {
    setMessage(text);
    setCode('');
    shake();
    field.current?.focus();
  };

  const verifyCode = async () => {
    setBusy('checking');
    setMessage('');
    const answer = await askAuth('ApiAuthVerifyCode', { temp_token, user_id, code });
    const { reply } = answer;
    if (!reply.success) refuse(refusalText(t, 'emailedCode', codeOf(answer)));
    else if (reply.next_step === 'create_pin')
      startOver(navigation, 'PinCreate', { ...stepParams(reply), google_profile });
    else await complete(reply, { google_profile });
    setBusy(null);
  };

  const handleVerify = () => {
    if (busy) return;
    if (code.length === CODE_LENGTH) return void verifyCode();
    setMessage(t('auth.verification.errors.invalid_code'));
    shake();
  };

  const resendCode = async () => {
    if (cooldown > 0 || busy) return;
    setBusy('resending');
    const { reply, isFailure } = await askAuth('ApiAuthResendCode', { temp_token, user_id });
    setBusy(null);
    if (isFailure) return setMessage(t('auth.verification.resendFailed'));
    if (reply.error === 'cooldown_active') return startCooldown(reply.wait_seconds ?? RESEND_PAUSE);
    if (!reply.success) return;
    restartClock(reply.code_expires_in ?? LIFETIME);
    startCooldown(RESEND_PAUSE);
    setCode('');
    setMessage('');
    field.current?.focus();
  };

  const time = formatTime(left * 1000);
  const clockColor = left < SOON ? theme.colors.error : theme.assets.colors.authTextMuted;
  return (
    <AuthScreen emblem={<AuthEmblem icon="mail-outline" />}>
      <AuthCard>
        <AuthHeading
          title={t('auth.verification.title')}
          subtitle={t('auth.verification.subtitle')}
          detail={params.email_masked}
        />
        <View style={styles.clock} role="timer" aria-label={t('auth.labels.minutesLeft', { time })}>
          <Icon name="time-outline" size={18} color={clockColor} />
          <Text style={[styles.time, { color: clockColor }]}>{time}</Text>
        </View>
        <Animated.View style={shaken}>
          <CodeField
            ref={field}
            label={t('auth.pin.forgot.codeLabel')}
            code={code}
            onChange={(typed) => {
              setCode(typed);
              setMessage('');
            }}
            onSubmit={handleVerify}
            isWrong={!!message}
            isBusy={!!busy}
          />
        </Animated.View>
        <ErrorLine text={message} />
        {busy && <ActivityIndicator size="large" color={theme.colors.primary} />}
        <ResendLink pause={cooldown} isBusy={!!busy} onPress={resendCode} />
        <Button
          title={t('auth.verification.verify')}
          icon="arrow-forward"
          iconAtEnd
          busy={!!busy}
          disabled={!!busy}
          onPress={handleVerify}
        />
        <Text style={styles.greeting}>
          {t('auth.pin.entry.greeting', { username: params.username ?? '' })}
        </Text>
      </AuthCard>
    </AuthScreen>
  );
}

const createVerificationCodeStyles = ({ assets, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    clock: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.xs,
    },
    time: {
      fontSize: fontSize.base,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    greeting: { color: assets.colors.authTextMuted, fontSize: fontSize.md, textAlign: 'center' },
  });

const useVerificationCodeStyles = makeStyles(createVerificationCodeStyles);
