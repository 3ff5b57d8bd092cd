import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { DialogCard } from '../../ui/layers/DialogCard';
import { useLatest } from '../../ui/loading/useLatest';
import { makeStyles, type Theme } from '../../ui/theme';
import { AuthEmblem, AuthHeading } from '../parts/AuthHeading';

import { ErrorLine } from '../parts/ErrorLine';
import { PasswordField } from '../parts/PasswordField';
import { type GoogleReply, googleAuthService } from './googleAuthService';
import { googleText } from './googleText';

type Link = { token: string; email: string };

type Props = {
  /** The link that Google's answer asked for; none while the dialog is closed. */
  link: Link | null;
  onClose: () => void;
  onLinked: (reply: GoogleReply) => void;
};

/** Asks for the account's password before a Google account may sign in to it. */
export function LinkAccountDialog({ link, onClose, onLinked }: Props) {
  const { t } = useI18n();
  return (
    <DialogCard visible={!!link} onClose={onClose} label={t('auth.google.linkTitle')}>
      {link && <LinkForm link={link} onClose={onClose} onLinked={onLinked} />}
    </DialogCard>
  );
}

function LinkForm({ link, onClose, onLinked }: Props & { link: Link }) {
  const styles = useLinkStyles();
  const { t, language } = useI18n();
  const [password, setPassword] = useState('');
  const [error, setError] = useState<string | null>(null);
  const [isBusy, setBusy] = useState(false);
  const latest = useLatest();

  const handleLinkAccount = async () => {
    if (isBusy) return;
    if (!password) return setError(t('auth.errors.missing_credentials'));
    if (!link.token) return setError('Session expired. Please try Google Sign-In again.');
    setBusy(true);
    setError(null);
    const isCurrent = latest.begin();
    const reply = await googleAuthService.linkAccount(link.token, password, language);
    // Whoever closed the dialog meanwhile doesn't want to be signed in any more.
    if (!isCurrent()) return;
    setBusy(false);
    if (reply.success) onLinked(reply);
    else setError(googleText(t, reply, 'auth.errors.invalid_credentials'));
  };

  return (
    <View style={styles.form}>
      <View style={styles.emblem}>
        <AuthEmblem icon="link" />
      </View>
      <AuthHeading title={t('auth.google.linkTitle')} subtitle={t('auth.google.linkSubtitle')} />
      <View style={styles.account}>
        <Text style={styles.label}>{t('auth.login.email')}</Text>
        <Text style={styles.email}>{link.email}</Text>
      </View>
      <PasswordField
        kind="current"
        label={t('auth.login.passwordPlaceholder')}
        placeholder={t('auth.login.passwordPlaceholder')}
        value={password}
        onChangeText={setPassword}
        isWrong={!!error}
        returnKeyType="go"
        onSubmitEditing={handleLinkAccount}
      />
      <ErrorLine text={error} />
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button title={t('auth.google.cancel')} kind="quiet" onPress={onClose} />
        </View>
        <View style={styles.button}>
          <Button
            title={t('auth.google.linkButton')}
            busy={isBusy}
            disabled={isBusy}
            onPress={handleLinkAccount}
          />
        </View>
      </View>
    </View>
  );
}

const createLinkStyles = ({ assets, colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    form: { gap: spacing.lg },
    emblem: { alignItems: 'center' },
    account: {
      gap: 2,
      padding: spacing.md,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.surface2,
    },
    label: { color: assets.colors.authTextMuted, fontSize: fontSize.sm },
    email: {
      color: assets.colors.authText,
      fontSize: fontSize.md,
      fontWeight: fontWeight.semibold,
    },
    // Long titles get a line each, the one that leads on above.
    buttons: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: spacing.md },
    button: { flexGrow: 1 },
  });

const useLinkStyles = makeStyles(createLinkStyles);
