import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { AuthRoutes } from '../../ui/navigation/routes';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { askAuth } from '../authRequest';
import { AuthEmblem, AuthHeading } from '../parts/AuthHeading';
import { AuthScreen } from '../parts/AuthScreen';
import { ErrorLine } from '../parts/ErrorLine';
import { LinkButton } from '../parts/LinkButton';
import { useShake } from '../parts/useShake';
import { codeOf, refusalText } from '../refusalText';
import { useCompleteSignIn, useExpiry } from '../signInFlow';
import { PinPad } from './PinPad';
import { createPinKey, isConfirmed, NO_PIN, type PinKey } from './pinRules';

/** Chooses the PIN of a new account, typed twice. */
export function PinCreateScreen() {
  const styles = usePinCreateStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const complete = useCompleteSignIn();
  const { params } = useRoute<RouteProp<AuthRoutes, 'PinCreate'>>();
  const { temp_token, user_id, username, google_profile } = params;
  const { shake, shaken } = useShake('pin');
  const [pin, setPin] = useState(NO_PIN);
  const [isCreating, setCreating] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const noteExpiry = useExpiry();

  const createPin = async (chosen: string) => {
    setCreating(true);
    const refuse = (code: string) => {
      setError(code);
      setPin(NO_PIN);
      shake();
      noteExpiry(code);
    };
    try {
      const answer = await askAuth('ApiAuthCreatePin', {
        temp_token,
        user_id,
        pin: chosen,
        confirm_pin: chosen,
      });
      if (answer.reply.success) await complete(answer.reply, { google_profile, withPush: true });
      else refuse(codeOf(answer) ?? 'unknown');
    } catch {
      refuse('network_error');
    }
    setCreating(false);
  };

  const press = (key: PinKey) => {
    if (isCreating) return;
    const next = createPinKey(pin, key);
    setPin(next);
    setError(next.refusal);
    if (next.refusal) shake();
    if (next.chosen && isConfirmed(next)) void createPin(next.chosen);
  };

  const edit = () => {
    setPin(NO_PIN);
    setError(null);
  };

  const isConfirming = !!pin.chosen;
  return (
    <AuthScreen>
      <View style={styles.header}>
        <AuthEmblem icon={isConfirming ? 'shield-checkmark-outline' : 'key-outline'} />
        <AuthHeading
          title={t(isConfirming ? 'auth.pin.create.confirmTitle' : 'auth.pin.create.createTitle')}
          subtitle={t(
            isConfirming ? 'auth.pin.create.confirmSubtitle' : 'auth.pin.create.createSubtitle',
          )}
        />
      </View>
      <PinPad
        count={pin.entered.length}
        onKey={press}
        isWrong={!!error}
        disabled={isCreating}
        isDimmed={isCreating}
        shaken={shaken}
      >
        {isCreating ? (
          <>
            <ActivityIndicator size="large" color={theme.colors.primary} />
            <Text style={styles.note}>{t('auth.pin.create.creating')}</Text>
          </>
        ) : (
          <>
            {isConfirming && (
              <View style={styles.edit}>
                <LinkButton icon="arrow-back" title={t('auth.pin.create.back')} onPress={edit} />
              </View>
            )}
            {error && <ErrorLine text={refusalText(t, 'pinCreation', error)} />}
          </>
        )}
      </PinPad>
      <Text style={styles.note}>{username}</Text>
    </AuthScreen>
  );
}

const createPinCreateStyles = ({ assets, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    header: { alignItems: 'center', gap: spacing.sm },
    // Leaves a message its place below without moving the keys.
    edit: { marginVertical: -spacing.sm - 2 },
    note: { color: assets.colors.authTextMuted, fontSize: fontSize.sm },
  });

const usePinCreateStyles = makeStyles(createPinCreateStyles);
