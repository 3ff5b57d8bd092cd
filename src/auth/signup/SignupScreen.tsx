import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { makeStyles, type Theme } from '../../ui/theme';
import { useReturnToLogin } from '../signInFlow';
import { FormSignup } from './FormSignup';

/** The sign-up form on a screen of its own. */
export function SignupScreen() {
  const styles = useSignupStyles();
  const returnToLogin = useReturnToLogin();
  return (
    <KeyboardRoom style={styles.screen} role="main">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.column}>
        <FormSignup />
        <Pressable onPress={returnToLogin} role="link" style={styles.link}>
          <Text style={styles.linkText}>Déjà inscrit ? Connectez-vous</Text>
        </Pressable>
      </ScrollView>
    </KeyboardRoom>
  );
}

const createSignupStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.bgDark },
    column: {
      flexGrow: 1,
      width: '100%',
      maxWidth: 400,
      alignSelf: 'center',
      justifyContent: 'center',
      padding: spacing.xl,
      gap: spacing.lg,
    },
    link: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
    linkText: { color: colors.info, fontSize: fontSize.md, textDecorationLine: 'underline' },
  });

const useSignupStyles = makeStyles(createSignupStyles);
