import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { type TextKey, useI18n } from '../../i18n';
import { referralCode } from '../../platform/referral';
import { Button } from '../../ui/Button';
import { useLatest } from '../../ui/loading/useLatest';
import { makeStyles, type Theme } from '../../ui/theme';
import { askAuth } from '../authRequest';
import { EmailField } from '../parts/EmailField';
import { ErrorLine } from '../parts/ErrorLine';
import { NamedField } from '../parts/NamedField';
import { PasswordField } from '../parts/PasswordField';
import { PasswordRequirements } from '../parts/PasswordRequirements';
import { StepIndicator } from '../parts/StepIndicator';
import { refusalText } from '../refusalText';
import { stepParams, useAuthNavigation } from '../signInFlow';
import { AvailabilityHint } from './AvailabilityHint';
import { CheckBoxRow } from './CheckBoxRow';
import { EMPTY_FORM, stepError, UNIQUENESS_TEXTS, type UniquenessStatus } from './signupRules';
import { useAvailability } from './useAvailability';

const LAST_STEP = 3;

/** Makes an account in three steps; the e-mailed code then confirms it. */
export function FormSignup() {
  const styles = useForminscriptionStyles();
  const { t } = useI18n();
  const navigation = useAuthNavigation();
  const secondField = useRef<TextInputInstance>(null);
  const [step, setStep] = useState(1);
  const [form, setForm] = useState(EMPTY_FORM);
  const [error, setError] = useState('');
  const [isBusy, setBusy] = useState(false);
  const username = useAvailability('username');
  const email = useAvailability('email');
  const latest = useLatest();
  const isChecking = username.status === 'checking' || email.status === 'checking';

  const change = (changes: Partial<typeof form>) => {
    setForm({ ...form, ...changes });
    setError('');
  };

  const isStepFine = () => {
    const wrong: TextKey | null = stepError(step, form, {
      username: username.status,
      email: email.status,
    });
    setError(wrong ? t(wrong) : '');
    return !wrong;
  };

  const next = () => {
    if (!(step === 1 && isChecking) && isStepFine()) setStep(step + 1);
  };

  const back = () => {
    setError('');
    setStep(step - 1);
  };

  const handleSignup = async () => {
    if (!isStepFine()) return;
    setBusy(true);
    const isCurrent = latest.begin();
    const { reply } = await askAuth('ApiSignup', {
      ...form,
      preferred_lang: 'en',
      ref: referralCode() ?? undefined,
    });
    // Whoever went over to signing in meanwhile isn't called back.
    if (!isCurrent()) return;
    setBusy(false);
    if (!reply.success) return setError(refusalText(t, 'signUp', reply.error));
    navigation.navigate('VerificationCode', {
      ...stepParams(reply),
      username: reply.username || form.pseudo_utilisateur,
      email_masked: reply.email_masked || form.email_utilisateur,
      code_expires_in: reply.code_expires_in ?? 300,
    });
  };

  const focusSecond = () => secondField.current?.focus();
  const uniquenessError = (field: keyof typeof UNIQUENESS_TEXTS, status: UniquenessStatus) =>
    status === 'invalid' || status === 'taken' ? t(UNIQUENESS_TEXTS[field][status]) : null;
  const isMismatch = !!form.mdp2 && form.mdp1 !== form.mdp2;

  return (
    <View role="form" aria-label={t('auth.signup.submit')} style={styles.form}>
      <StepIndicator
        labels={[1, 2, 3].map((number) => `${t('auth.signup.step')} ${number}`)}
        current={step}
      />
      {step === 1 && (
        <>
          <View style={styles.unique}>
            <NamedField
              label={t('auth.signup.usernamePlaceholder')}
              icon="person-outline"
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="username"
              textContentType="username"
              value={form.pseudo_utilisateur}
              onChangeText={(text) => {
                change({ pseudo_utilisateur: text });
                username.check(text);
              }}
              error={uniquenessError('username', username.status)}
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={focusSecond}
            />
            <AvailabilityHint status={username.status} />
          </View>
          <View style={styles.unique}>
            <EmailField
              ref={secondField}
              label={t('auth.signup.emailPlaceholder')}
              value={form.email_utilisateur}
              onChangeText={(text) => {
                change({ email_utilisateur: text });
                email.check(text);
              }}
              error={uniquenessError('email', email.status)}
              returnKeyType="next"
              submitBehavior="submit"
              onSubmitEditing={next}
            />
            <AvailabilityHint status={email.status} />
          </View>
        </>
      )}
      {step === 2 && (
        <>
          <PasswordField
            kind="new"
            autoFocus
            label={t('auth.signup.passwordPlaceholder')}
            placeholder={t('auth.signup.passwordPlaceholder')}
            value={form.mdp1}
            onChangeText={(mdp1) => change({ mdp1 })}
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={focusSecond}
          />
          <PasswordRequirements password={form.mdp1} />
          <PasswordField
            ref={secondField}
            kind="new"
            icon="shield-checkmark-outline"
            label={t('auth.signup.confirmPasswordPlaceholder')}
            placeholder={t('auth.signup.confirmPasswordPlaceholder')}
            value={form.mdp2}
            onChangeText={(mdp2) => change({ mdp2 })}
            error={isMismatch ? t('auth.signup.errors.password_mismatch') : null}
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={next}
          />
        </>
      )}
      {step === LAST_STEP && (
        <View>
          <CheckBoxRow
            label={t('auth.signup.terms')}
            isUnderlined
            isChecked={form.cgu}
            onToggle={() => change({ cgu: !form.cgu })}
          />
          <CheckBoxRow
            label={t('auth.signup.newsletter')}
            isChecked={form.newsletter}
            onToggle={() => change({ newsletter: !form.newsletter })}
          />
        </View>
      )}
      <ErrorLine text={error} />
      <View style={styles.buttons}>
        {step > 1 && (
          <View style={styles.back}>
            <Button title={t('auth.signup.back')} icon="arrow-back" kind="quiet" onPress={back} />
          </View>
        )}
        <View style={step === LAST_STEP ? styles.submit : styles.next}>
          {step < LAST_STEP ? (
            <Button
              title={t('auth.signup.next')}
              icon="arrow-forward"
              iconAtEnd
              disabled={step === 1 && isChecking}
              onPress={next}
            />
          ) : (
            <Button
              title={t('auth.signup.submit')}
              icon="arrow-forward"
              iconAtEnd
              busy={isBusy}
              disabled={isBusy}
              onPress={handleSignup}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const createForminscriptionStyles = ({ spacing }: Theme) =>
  StyleSheet.create({
    form: { gap: spacing.md },
    // Keeps room for the line below the field, which comes and goes while somebody types.
    unique: { minHeight: 70 },
    // Long titles get a line each, the one that leads on above.
    buttons: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: spacing.md },
    back: { flexGrow: 1 },
    next: { flexGrow: 1 },
    submit: { flexGrow: 2 },
  });

const useForminscriptionStyles = makeStyles(createForminscriptionStyles);
