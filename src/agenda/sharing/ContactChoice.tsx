import { memo } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { circleNameLabel } from '../../contacts/circles';
import { PersonRow } from '../../contacts/PersonRow';
import { useI18n } from '../../i18n';
import { getPhotoUrl } from '../../platform/mediaAddress';
import type { ContactRecord } from '../../server/contracts/contacts';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';

type Props = { contact: ContactRecord; isChosen: boolean; onToggle: (id: number) => void };

/** Somebody whom the invitation can go to. */
export const ContactChoice = memo(function ContactChoice({ contact, isChosen, onToggle }: Props) {
  const styles = useContactChoiceStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const { id_utilisateur, pseudo_utilisateur, profile_photo_url, profilePhoto, type_cercle } =
    contact;
  return (
    <Pressable
      onPress={() => onToggle(id_utilisateur)}
      role="checkbox"
      aria-checked={isChosen}
      style={({ pressed }) => [styles.choice, isChosen && styles.chosen, pressed && styles.pressed]}
    >
      <PersonRow
        photo={getPhotoUrl(profile_photo_url, profilePhoto)}
        name={pseudo_utilisateur}
        photoSize={40}
        end={
          <Icon
            name={isChosen ? 'checkmark-circle' : 'ellipse-outline'}
            size={24}
            color={isChosen ? theme.colors.primary : theme.colors.textSecondary}
          />
        }
      >
        <Text style={styles.circle} numberOfLines={1}>
          {type_cercle ? circleNameLabel(t, type_cercle) : t('screens.calendar.share.contact')}
        </Text>
      </PersonRow>
    </Pressable>
  );
});

const createContactChoiceStyles = ({ colors, spacing, borderRadius, fontSize }: Theme) =>
  StyleSheet.create({
    choice: {
      marginBottom: spacing.sm,
      padding: spacing.sm,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgSoft,
    },
    chosen: { borderColor: colors.primary, backgroundColor: colors.primaryAlpha(0.12) },
    pressed: { opacity: 0.75 },
    circle: { color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 16 },
  });

const useContactChoiceStyles = makeStyles(createContactChoiceStyles);
