import { Pressable, StyleSheet, Text } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon, type IconName } from '../../../ui/icons/Icon';
import { DialogCard } from '../../../ui/layers/DialogCard';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';

type Props = {
  visible: boolean;
  onClose: () => void;
  onReact: () => void;
  onCopy: () => void;
  onDelete: () => void;
};

/** What can be done with one message. */
export function MessageActions({ visible, onClose, onReact, onCopy, onDelete }: Props) {
  const styles = useMessageActionsStyles();
  const { colors } = useTheme().theme;
  const { t } = useI18n();
  const title = t('screens.conversation.messageActions');
  const row = (icon: IconName, label: string, color: string, action?: () => void) => (
    <Pressable
      onPress={() => {
        onClose();
        action?.();
      }}
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icon name={icon} size={22} color={color} />
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Pressable>
  );
  return (
    <DialogCard visible={visible} onClose={onClose} label={title}>
      <Text style={styles.title} role="heading">
        {title}
      </Text>
      {row('happy-outline', t('screens.conversation.react'), colors.text, onReact)}
      {row('copy-outline', t('screens.conversation.copy'), colors.text, onCopy)}
      {row('trash-outline', t('screens.conversation.delete'), colors.error, onDelete)}
      {row('close', t('common.cancel'), colors.textSecondary)}
    </DialogCard>
  );
}

const createMessageActionsStyles = ({
  colors,
  spacing,
  fontSize,
  fontWeight,
  borderRadius,
}: Theme) =>
  StyleSheet.create({
    title: {
      marginBottom: spacing.md,
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    row: {
      minHeight: 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.lg,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
    },
    pressed: { backgroundColor: colors.primaryAlpha(0.12) },
    label: { fontSize: fontSize.base, fontWeight: fontWeight.medium },
  });

const useMessageActionsStyles = makeStyles(createMessageActionsStyles);
