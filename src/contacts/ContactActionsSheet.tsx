import { Pressable, StyleSheet, Text } from 'react-native';
import { useI18n } from '../i18n';
import { getPhotoUrl } from '../platform/mediaAddress';
import type { ContactRecord } from '../server/contracts/contacts';
import { Avatar } from '../ui/Avatar';
import { Icon } from '../ui/icons/Icon';
import { Sheet } from '../ui/layers/Sheet';
import { makeStyles, type Theme, useTheme } from '../ui/theme';
import { useLastValue } from '../ui/useLastValue';

type Props = {
  /** The sheet shows while there is one. */
  contact: ContactRecord | null;
  onClose: () => void;
  onBlock: (contact: ContactRecord) => void;
  onRemove: (contact: ContactRecord) => void;
  isBusy: boolean;
};

export function ContactActionsSheet({ contact, onClose, onBlock, onRemove, isBusy }: Props) {
  const styles = useContactActionsStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const shown = useLastValue(contact);
  const { error, textMuted } = theme.colors;
  const actions = shown
    ? ([
        {
          icon: 'ban',
          label: t('screens.contacts.actions.block'),
          color: error,
          onPress: () => onBlock(shown),
        },
        {
          icon: 'trash-outline',
          label: t('screens.contacts.actions.delete'),
          color: error,
          onPress: () => onRemove(shown),
        },
        {
          icon: 'close',
          label: t('screens.contacts.actions.cancel'),
          color: textMuted,
          onPress: onClose,
        },
      ] as const)
    : [];
  return (
    <Sheet visible={!!contact} onClose={onClose} animation="fade">
      <Pressable
        onPress={onClose}
        role="button"
        aria-label={`${t('common.close')}: ${shown?.pseudo_utilisateur}`}
        style={styles.person}
      >
        <Avatar photo={getPhotoUrl(shown?.profile_photo_url, shown?.profilePhoto)} size={56} />
        <Text style={styles.name} numberOfLines={1}>
          {shown?.pseudo_utilisateur}
        </Text>
      </Pressable>
      {actions.map(({ icon, label, color, onPress }) => (
        <Pressable
          key={icon}
          onPress={onPress}
          disabled={isBusy && icon !== 'close'}
          role="button"
          aria-label={label}
          style={({ pressed }) => [styles.action, pressed && styles.pressed]}
        >
          <Icon name={icon} size={20} color={color} />
          <Text style={[styles.label, { color }]}>{label}</Text>
        </Pressable>
      ))}
    </Sheet>
  );
}

const createContactActionsStyles = ({
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    person: { alignItems: 'center', gap: spacing.sm, paddingBottom: spacing.lg },
    name: {
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    action: {
      minHeight: 52,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
      marginBottom: spacing.sm,
      borderRadius: borderRadius.lg,
      backgroundColor: colors.surface2,
    },
    label: { fontSize: fontSize.base, fontWeight: fontWeight.medium },
    pressed: { opacity: 0.7 },
  });

const useContactActionsStyles = makeStyles(createContactActionsStyles);
