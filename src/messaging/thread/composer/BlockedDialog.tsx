import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/icons/Icon';
import { DialogCard } from '../../../ui/layers/DialogCard';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';

/** Says that the contact has blocked the user; `text` is null while there is nothing to say. */
export function BlockedDialog({ text, onClose }: { text: string | null; onClose: () => void }) {
  const styles = useBlockedDialogStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const title = t('common.errors.blocked');
  return (
    <DialogCard visible={text !== null} onClose={onClose} label={title}>
      <View style={styles.badge}>
        <Icon name="ban" size={34} color={theme.colors.primary} />
      </View>
      <Text style={styles.title} role="heading">
        {title}
      </Text>
      {!!text && <Text style={styles.message}>{text}</Text>}
      <View style={styles.button}>
        <Button title={t('common.confirmation.ok')} onPress={onClose} />
      </View>
    </DialogCard>
  );
}

const createBlockedDialogStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    badge: {
      alignSelf: 'center',
      width: 70,
      height: 70,
      borderRadius: 35,
      borderWidth: 2,
      borderColor: colors.primaryAlpha(0.4),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primaryAlpha(0.15),
    },
    title: {
      marginTop: spacing.lg,
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    message: {
      marginTop: spacing.sm,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 21,
      textAlign: 'center',
    },
    button: { alignSelf: 'center', minWidth: 140, marginTop: spacing.xl },
  });

const useBlockedDialogStyles = makeStyles(createBlockedDialogStyles);
