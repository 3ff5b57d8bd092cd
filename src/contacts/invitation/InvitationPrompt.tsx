import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CircleId, CircleType } from '../../server/contracts/contacts';
import { Avatar } from '../../ui/Avatar';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { Sheet } from '../../ui/layers/Sheet';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { useLastValue } from '../../ui/useLastValue';
import { CIRCLE_CHOICES, getTypeLabel, useCircleColors } from '../circles';
import type { Invitation } from './useInvitation';

type Props = {
  /** The prompt shows while there is one. */
  invitation: Invitation | null;
  types: readonly CircleType[];
  isRedeeming: boolean;
  onAccept: (circle: CircleId) => void;
  onDismiss: () => void;
};

export function InvitationPrompt({ invitation, types, isRedeeming, onAccept, onDismiss }: Props) {
  const { t } = useI18n();
  const shown = useLastValue(invitation);
  return (
    <Sheet
      visible={!!invitation}
      onClose={onDismiss}
      label={shown ? t('screens.contacts.invite.invitesYou', { name: shown.pseudo }) : undefined}
      isKept={isRedeeming}
      animation="fade"
    >
      {shown && (
        <Question
          // Every invitation starts with friends.
          key={shown.token}
          {...{ types, isRedeeming, onAccept, onDismiss }}
          invitation={shown}
        />
      )}
    </Sheet>
  );
}

function Question({
  invitation: { pseudo, photo },
  types,
  isRedeeming,
  onAccept,
  onDismiss,
}: Props & { invitation: Invitation }) {
  const styles = useInvitationStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { circles } = useCircleColors();
  const [circle, setCircle] = useState<CircleId>(1);
  return (
    // Beside the chips and buttons a touch dismisses, as it does beside the sheet.
    <Pressable
      onPress={onDismiss}
      disabled={isRedeeming}
      accessible={false}
      tabIndex={-1}
      style={styles.content}
    >
      <Avatar photo={photo} size={64} />
      <Text style={styles.title} role="heading">
        {t('screens.contacts.invite.invitesYou', { name: pseudo })}
      </Text>
      <Text style={styles.hint}>{t('screens.contacts.invite.chooseCircle')}</Text>
      <View style={styles.chips} role="radiogroup">
        {CIRCLE_CHOICES.map(({ id, icon, label }) => {
          const isChosen = id === circle;
          const color = isChosen ? circles[id] : theme.colors.textMuted;
          return (
            <Pressable
              key={id}
              onPress={() => setCircle(id)}
              disabled={isRedeeming}
              role="radio"
              aria-checked={isChosen}
              style={[
                styles.chip,
                isChosen && { borderColor: color, backgroundColor: `${color}22` },
              ]}
            >
              <Icon name={icon} size={16} color={color} />
              <Text style={[styles.label, { color }, isChosen && styles.chosen]}>
                {getTypeLabel(t, types, id) || t(label)}
              </Text>
            </Pressable>
          );
        })}
      </View>
      <View style={styles.buttons}>
        <Button
          title={t('screens.contacts.invite.acceptBtn')}
          onPress={() => onAccept(circle)}
          busy={isRedeeming}
        />
        <Button
          kind="quiet"
          title={t('screens.contacts.actions.cancel')}
          onPress={onDismiss}
          disabled={isRedeeming}
        />
      </View>
    </Pressable>
  );
}

const createInvitationStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    content: { alignItems: 'center', gap: spacing.md },
    title: {
      color: colors.text,
      fontSize: fontSize.lg,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
    },
    hint: { color: colors.textSecondary, fontSize: fontSize.md, textAlign: 'center' },
    chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
    chip: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs + 2,
      paddingHorizontal: spacing.lg,
      borderRadius: borderRadius.full,
      borderWidth: 1.5,
      borderColor: colors.borderLight,
    },
    label: { fontSize: fontSize.md, fontWeight: fontWeight.medium },
    chosen: { fontWeight: fontWeight.bold },
    buttons: { alignSelf: 'stretch', gap: spacing.sm, marginTop: spacing.sm },
  });

const useInvitationStyles = makeStyles(createInvitationStyles);
