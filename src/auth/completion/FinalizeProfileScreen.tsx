import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import type { AuthRoutes } from '../../ui/navigation/routes';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { useAuth } from '../AuthProvider';
import { askAuth } from '../authRequest';
import { AuthEmblem, AuthHeading } from '../parts/AuthHeading';
import { AuthCard, AuthScreen } from '../parts/AuthScreen';
import { ErrorLine } from '../parts/ErrorLine';
import { StepIndicator } from '../parts/StepIndicator';
import { ProfileFields } from './ProfileFields';
import { isStepFilled, profileRequest, startForm, updateField } from './profileForm';

const LAST_STEP = 3;

/** Refusals of the birth date, which stands on the first step. */
const BIRTH_DATE = ['invalid_birthdate', 'birthdate_future', 'underage'];

/**
 * The profile that has to be complete before the first entry. The session's token lives in the
 * route's parameters alone until then: whoever leaves here is still signed out.
 */
export function FinalizeProfileScreen() {
  const styles = useFinalizeProfileStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { signIn } = useAuth();
  const { params } = useRoute<RouteProp<AuthRoutes, 'FinalizeProfile'>>();
  const { token, user } = params;
  const [step, setStep] = useState(1);
  const [form, setForm] = useState(() => startForm(params.google_profile));
  const [error, setError] = useState('');
  const [isBusy, setBusy] = useState(false);

  const validateStep = () => {
    if (isStepFilled(form, step)) return true;
    setError(t('screens.finalizeProfile.errors.required'));
    return false;
  };

  const handleSubmit = async () => {
    setBusy(true);
    setError('');
    const { reply, isFailure } = await askAuth('ApiFinalizeProfile', profileRequest(form), {
      token,
    });
    if (reply.success) await signIn(token, user);
    else if (isFailure && BIRTH_DATE.includes(reply.error ?? ''))
      setError(t('screens.finalizeProfile.errors.birthdate'));
    else setError(t('screens.finalizeProfile.errors.submitFailed'));
    setBusy(false);
  };

  const goOn = () => {
    if (isBusy || !validateStep()) return;
    if (step === LAST_STEP) void handleSubmit();
    else setStep(step + 1);
  };

  const goBack = () => {
    setError('');
    setStep(step - 1);
  };

  const name = user.pseudo || user.pseudo_utilisateur;
  return (
    <AuthScreen step={step} emblem={<AuthEmblem icon="person-outline" />}>
      <AuthHeading
        title={t('screens.finalizeProfile.title')}
        subtitle={`${t('screens.finalizeProfile.subtitle')}${name ? ` (${name})` : ''}`}
      />
      <AuthCard>
        <StepIndicator
          labels={[
            t('screens.finalizeProfile.steps.personal'),
            t('screens.finalizeProfile.steps.contact'),
            t('screens.finalizeProfile.steps.profession'),
          ]}
          current={step}
        />
        <ProfileFields
          key={step}
          step={step}
          form={form}
          showsMissing={!!error}
          onChange={(field, text) => {
            setForm(updateField(form, field, text));
            setError('');
          }}
          onEnd={goOn}
        />
        <ErrorLine text={error} />
        {isBusy && <ActivityIndicator size="large" color={theme.colors.primary} />}
        <View style={styles.buttons}>
          <View style={styles.button}>
            {step > 1 && (
              <Button
                title={t('screens.finalizeProfile.actions.previous')}
                icon="arrow-back"
                kind="quiet"
                disabled={isBusy}
                onPress={goBack}
              />
            )}
          </View>
          <View style={styles.button}>
            <Button
              title={t(
                step < LAST_STEP
                  ? 'screens.finalizeProfile.actions.next'
                  : 'screens.finalizeProfile.actions.finish',
              )}
              icon={step < LAST_STEP ? 'arrow-forward' : 'checkmark'}
              iconAtEnd
              disabled={isBusy}
              onPress={goOn}
            />
          </View>
        </View>
      </AuthCard>
    </AuthScreen>
  );
}

const createFinalizeProfileStyles = ({ spacing }: Theme) =>
  StyleSheet.create({
    buttons: { flexDirection: 'row', gap: spacing.md },
    button: { flex: 1 },
  });

const useFinalizeProfileStyles = makeStyles(createFinalizeProfileStyles);
