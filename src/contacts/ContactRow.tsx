import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../i18n';
import { getPhotoUrl } from '../platform/mediaAddress';
import type { CircleType, ContactRecord } from '../server/contracts/contacts';
import { CountBadge } from '../ui/CountBadge';
import { Icon } from '../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../ui/theme';
import { circleBadge, tint, useCircleColors } from './circles';
import { PersonRow, PressableCard } from './PersonRow';

type Props = {
  contact: ContactRecord;
  types: readonly CircleType[];
  onOpen: (contact: ContactRecord) => void;
  onActions: (contact: ContactRecord) => void;
};

/** A contact with their circle; a long press offers to block or remove them. */
export const ContactRow = memo(function ContactRow({ contact, types, onOpen, onActions }: Props) {
  const styles = useContactRowStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { label, color } = circleBadge(t, useCircleColors(), types, contact);
  const { pseudo_utilisateur: name, unread_count } = contact;
  return (
    <PressableCard onPress={() => onOpen(contact)} onLongPress={() => onActions(contact)}>
      <PersonRow
        photo={getPhotoUrl(contact.profile_photo_url, contact.profilePhoto)}
        name={name}
        isOrvin={contact.is_orvin}
        isOnline={contact.is_online}
        end={
          <>
            <CountBadge count={unread_count} isUnread />
            <Icon name="chevron-forward" size={18} color={theme.colors.textSecondary} />
          </>
        }
      >
        <View style={[styles.badge, { backgroundColor: tint(color) }]}>
          <View style={[styles.dot, { backgroundColor: color }]} />
          <Text style={[styles.label, { color }]} numberOfLines={1}>
            {label}
          </Text>
        </View>
      </PersonRow>
    </PressableCard>
  );
});

const createContactRowStyles = ({ spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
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
