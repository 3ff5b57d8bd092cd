import { StyleSheet, Text, View } from 'react-native';
import { contactQrText } from '../contacts/contactQr';
import { useI18n } from '../i18n';
import { DialogCard } from '../ui/layers/DialogCard';
import { QrCode } from '../ui/QrCode';
import { makeStyles, type Theme } from '../ui/theme';

type Props = { token: string | null; onClose: () => void };

/** Shows the code while there is one. */
export function InstantContactDialog({ token, onClose }: Props) {
  const styles = useInstantContactStyles();
  const { t } = useI18n();
  const title = t('screens.profile.instantContactTitle');
  return (
    <DialogCard visible={token !== null} onClose={onClose} title={title}>
      <View style={styles.code}>
        {token !== null && <QrCode text={contactQrText(token)} label={title} />}
      </View>
      <Text style={styles.hint}>{t('screens.profile.instantContactHint')}</Text>
    </DialogCard>
  );
}

const createInstantContactStyles = ({ colors, spacing, borderRadius, fontSize }: Theme) =>
  StyleSheet.create({
    // Readers need the white margin, in the dark theme too.
    code: {
      alignSelf: 'center',
      minWidth: 264,
      minHeight: 264,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: borderRadius.lg,
      backgroundColor: '#ffffff',
    },
    hint: {
      marginTop: spacing.lg,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 21,
      textAlign: 'center',
    },
  });

const useInstantContactStyles = makeStyles(createInstantContactStyles);
