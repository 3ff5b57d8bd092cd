import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { GoogleButton } from '../../platform/GoogleButton';
import { useTheme } from '../../ui/theme';
import { ErrorLine } from '../parts/ErrorLine';
import { openSecondStep, useAuthNavigation } from '../signInFlow';
import { GOOGLE_AUTH_CONFIG, type GoogleReply, googleAuthService } from './googleAuthService';
import { googleText } from './googleText';
import { LinkAccountDialog } from './LinkAccountDialog';

async function prepare() {
  if (!GOOGLE_AUTH_CONFIG.webClientId) return;
  await googleAuthService.configure();
  await googleAuthService.isAvailable();
}

/** The button of the Google sign-in, and the dialog for an address that has a password already. */
export function GoogleSignIn() {
  const { theme } = useTheme();
  const { t, language } = useI18n();
  const navigation = useAuthNavigation();
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState<string | null>(null);
  const [link, setLink] = useState<{ token: string; email: string } | null>(null);

  useEffect(() => {
    prepare().catch(() => {});
  }, []);

  const handleGoogleResult = (reply: GoogleReply) => {
    if (reply.success) return openSecondStep(navigation, reply, '');
    if (reply.error !== 'link_required')
      return setError(googleText(t, reply, 'auth.google.errors.unknown_error'));
    setLink({
      token: reply.link_session_token ?? '',
      email: reply.google_email || reply.email_masked || '',
    });
  };

  const handleGoogleSignIn = async () => {
    setBusy(true);
    setError(null);
    // Otherwise Google takes the account of the last time without asking which one.
    await googleAuthService.signOut();
    handleGoogleResult(await googleAuthService.signIn(language));
    setBusy(false);
  };

  const closeLinkModal = () => {
    setLink(null);
    setError(null);
    void googleAuthService.signOut();
  };

  return (
    <>
      <View style={styles.row}>
        <GoogleButton disabled={isBusy} onPress={handleGoogleSignIn} />
        {isBusy && <ActivityIndicator size="small" color={theme.colors.primary} />}
      </View>
      <ErrorLine text={error} />
      <LinkAccountDialog
        link={link}
        onClose={closeLinkModal}
        onLinked={(reply) => {
          setLink(null);
          handleGoogleResult(reply);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
});
