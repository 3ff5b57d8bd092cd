import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { lazyScreen } from '../../ui/loading/lazyScreen';
import { makeStyles, type Theme } from '../../ui/theme';
import { GoogleSignIn } from '../google/GoogleSignIn';
import { AuthCard, AuthScreen } from '../parts/AuthScreen';
import { LinkButton } from '../parts/LinkButton';
import { Logo } from '../parts/Logo';
import { useLater } from '../signInFlow';
import { FormSignin } from './FormSignin';
import { LanguagePicker } from './LanguagePicker';

const FormSignup = lazyScreen(() => import('../signup/FormSignup'), 'FormSignup');

/** The sign-in form has the network to itself first. */
const PRELOAD_AFTER_MS = 1000;

/** The first screen of all: signing in, or signing up in its place. */
export function LoginScreen() {
  const styles = useLoginStyles();
  const { t } = useI18n();
  const [isSignup, setSignup] = useState(false);
  useLater(true, PRELOAD_AFTER_MS, FormSignup.preload);

  return (
    <AuthScreen corner={<LanguagePicker />} emblem={<Logo />}>
      <AuthCard>
        {isSignup ? <FormSignup /> : <FormSignin />}
        <View style={styles.divider}>
          <View style={styles.line} />
          <Text style={styles.or}>{t('common.or')}</Text>
          <View style={styles.line} />
        </View>
        <GoogleSignIn />
        <View style={styles.switch}>
          <Text style={styles.question}>
            {t(isSignup ? 'auth.signup.hasAccount' : 'auth.login.noAccount')}
          </Text>
          <LinkButton
            title={t(isSignup ? 'auth.login.title' : 'auth.signup.submit')}
            onPress={() => setSignup(!isSignup)}
          />
        </View>
      </AuthCard>
    </AuthScreen>
  );
}

const createLoginStyles = ({ assets, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    divider: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    line: { flex: 1, height: 1, backgroundColor: assets.colors.authDivider },
    or: { color: assets.colors.authTextMuted, fontSize: fontSize.md },
    switch: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'center',
    },
    question: { color: assets.colors.authTextMuted, fontSize: fontSize.md },
  });

const useLoginStyles = makeStyles(createLoginStyles);
