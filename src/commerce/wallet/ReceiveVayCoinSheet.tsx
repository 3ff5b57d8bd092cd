import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { copyText } from '../../platform/clipboard';
import { shareText } from '../../platform/share';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { Sheet } from '../../ui/layers/Sheet';
import { QrCode } from '../../ui/QrCode';
import { makeStyles, type Theme } from '../../ui/theme';

type Props = { visible: boolean; onClose: () => void; username: string };

/** Whoever sends coins needs the user name alone: to scan, to copy or to share. */
export function ReceiveVayCoinSheet({ visible, onClose, username }: Props) {
  const { t } = useI18n();
  return (
    <Sheet visible={visible} onClose={onClose} title={t('wallet.vaycoin.receiveTitle')}>
      {username ? <Name username={username} /> : <ErrorLine text={t('wallet.common.error')} />}
    </Sheet>
  );
}

function Name({ username }: { username: string }) {
  const styles = useReceiveVayCoinSheetStyles();
  const { t } = useI18n();
  const [isCopied, setCopied] = useState(false);
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.code}>
        <QrCode text={username} label={username} size={200} />
      </View>
      <View>
        <Text style={styles.text}>{t('wallet.vaycoin.usernameLabel')}</Text>
        <Text style={styles.name} selectable>
          {username}
        </Text>
      </View>
      <Text style={styles.text}>{t('wallet.vaycoin.receiveHint')}</Text>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button
            title={t(isCopied ? 'wallet.common.copied' : 'wallet.common.copy')}
            icon={isCopied ? 'checkmark' : 'copy-outline'}
            onPress={async () => setCopied(await copyText(username))}
          />
        </View>
        <View style={styles.button}>
          <Button
            title={t('wallet.common.share')}
            icon="share-social-outline"
            kind="quiet"
            onPress={async () => {
              const outcome = await shareText(username);
              if (outcome === 'copied') setCopied(true);
              if (outcome === 'failed') console.error('Error sharing username');
            }}
          />
        </View>
      </View>
    </ScrollView>
  );
}

const createReceiveVayCoinSheetStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    content: { alignItems: 'center', gap: spacing.lg, paddingBottom: spacing.sm },
    code: { padding: spacing.lg, borderRadius: 16, backgroundColor: '#ffffff' },
    name: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 32,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    text: {
      maxWidth: 320,
      color: colors.textSecondary,
      fontSize: fontSize.md,
      lineHeight: 20,
      textAlign: 'center',
    },
    buttons: { flexDirection: 'row', alignSelf: 'stretch', gap: spacing.sm },
    button: { flex: 1 },
  });

const useReceiveVayCoinSheetStyles = makeStyles(createReceiveVayCoinSheetStyles);
