import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { DialogButtons } from '../../ui/layers/DialogButtons';
import { DialogCard } from '../../ui/layers/DialogCard';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { type PanelProps, usePanel } from './usePanel';

/** Says that a press did nothing because the author has blocked the reader. */
export function BlockedNotice({ visible, onClose }: PanelProps) {
  const styles = useBlockedNoticeStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const title = t('common.errors.blocked');
  return (
    <DialogCard visible={visible} onClose={onClose} label={title}>
      <View style={styles.head}>
        <Icon name="ban" size={40} color={theme.colors.error} />
        <Text style={styles.title} role="heading">
          {title}
        </Text>
      </View>
      <Text style={styles.text}>{usePanel('blocked')?.message}</Text>
      <DialogButtons buttons={[{ title: t('common.confirmation.ok'), onPress: onClose }]} />
    </DialogCard>
  );
}

const createBlockedNoticeStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    head: { alignItems: 'center', gap: spacing.md, marginBottom: spacing.sm },
    title: {
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    text: {
      color: colors.textMuted,
      fontSize: fontSize.base,
      lineHeight: 22,
      textAlign: 'center',
    },
  });

const useBlockedNoticeStyles = makeStyles(createBlockedNoticeStyles);
