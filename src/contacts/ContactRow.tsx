import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../i18n';
import type { CircleType, ContactRecord } from '../server/contracts/contacts';
import { IconButton } from '../ui/IconButton';
import { makeStyles, type Theme } from '../ui/theme';
import { circleBadge, tint, useCircleColors } from './circles';
import { PersonCard } from './PersonCard';

type Props = {
  contact: ContactRecord;
  types: readonly CircleType[];
  onOpen: (contact: ContactRecord) => void;
  onActions: (contact: ContactRecord) => void;
};

/** A contact with their circle; holding it, or its last button, offers to block or remove them. */
export const ContactRow = memo(function ContactRow({ contact, types, onOpen, onActions }: Props) {
  const styles = useContactRowStyles();
  const { t } = useI18n();
  const { label, color } = circleBadge(t, useCircleColors(), types, contact);
  const name = contact.pseudo_utilisateur;
  return (
    <PersonCard
      contact={contact}
      onPress={() => onOpen(contact)}
      onLongPress={() => onActions(contact)}
      action={
        <View style={styles.more}>
          <IconButton
            icon="ellipsis-vertical"
            label={`${t('common.labels.moreActions')}: ${name}`}
            onPress={() => onActions(contact)}
          />
        </View>
      }
    >
      <View style={[styles.badge, { backgroundColor: tint(color) }]}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text style={[styles.label, { color }]} numberOfLines={1}>
          {label}
        </Text>
      </View>
    </PersonCard>
  );
});

const createContactRowStyles = ({ spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    // The glyph is narrow: its touch area reaches into the padding on both sides.
    more: { marginLeft: -spacing.md, marginRight: -spacing.md },
    badge: {
      alignSelf: 'flex-start',
      maxWidth: '100%',
      minHeight: 20,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs + 2,
      paddingHorizontal: spacing.sm,
      borderRadius: borderRadius.full,
    },
    dot: { width: 6, height: 6, borderRadius: 3 },
    label: { flexShrink: 1, fontSize: fontSize.sm, fontWeight: fontWeight.semibold },
  });

const useContactRowStyles = makeStyles(createContactRowStyles);
