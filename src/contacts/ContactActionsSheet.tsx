import { Pressable, StyleSheet, Text } from 'react-native';
import { useI18n } from '../i18n';
import { getPhotoUrl } from '../platform/mediaAddress';
import type { ContactRecord } from '../server/contracts/contacts';
import { Avatar } from '../ui/Avatar';
import { Sheet } from '../ui/layers/Sheet';
import { ListRow } from '../ui/rows/ListRow';
import { makeStyles, type Theme } from '../ui/theme';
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
  const { t } = useI18n();
  const shown = useLastValue(contact);
  const name = shown?.pseudo_utilisateur ?? '';
  return (
    <Sheet visible={!!contact} onClose={onClose} label={name} animation="fade">
      <Pressable
        onPress={onClose}
        role="button"
        aria-label={`${t('common.close')}: ${name}`}
        style={styles.person}
      >
        <Avatar photo={getPhotoUrl(shown?.profile_photo_url, shown?.profilePhoto)} size={56} />
        <Text style={styles.name} numberOfLines={1}>
          {name}
        </Text>
      </Pressable>
      <ListRow
        icon="ban"
        title={t('screens.contacts.actions.block')}
        onPress={() => shown && onBlock(shown)}
        disabled={isBusy}
        isDestructive
      />
      <ListRow
        icon="trash-outline"
        title={t('screens.contacts.actions.delete')}
        onPress={() => shown && onRemove(shown)}
        disabled={isBusy}
        isDestructive
      />
      <ListRow icon="close" title={t('screens.contacts.actions.cancel')} onPress={onClose} />
    </Sheet>
  );
}

const createContactActionsStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    person: { alignItems: 'center', gap: spacing.sm, paddingBottom: spacing.md },
    name: {
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
  });

const useContactActionsStyles = makeStyles(createContactActionsStyles);
