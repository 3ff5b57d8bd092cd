import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CalendarAppointment } from '../../server/contracts/calendar';
import { Button } from '../../ui/Button';
import { makeStyles, type Theme } from '../../ui/theme';
import { formatDate, localDayOf, utcToLocalTime } from '../agendaTime';
import { JoinButton } from '../day/JoinButton';

type Props = {
  appointment: CalendarAppointment;
  /** Left out for what is over. */
  onCancel?: (appointment: CalendarAppointment) => void;
  onLeave: () => void;
};

/** Who the other side is; nothing for a note of one's own. */
export const otherSide = (one: CalendarAppointment) =>
  one.visitor_pseudo ||
  [one.visitor_firstname, one.visitor_lastname].filter(Boolean).join(' ') ||
  one.visitor_email ||
  '';

export const AppointmentRow = memo(function AppointmentRow({
  appointment,
  onCancel,
  onLeave,
}: Props) {
  const styles = useAppointmentStyles();
  const { t } = useI18n();
  const { titre, date_jour, heure_debut, room_code_meeting } = appointment;
  const facts = [
    formatDate(localDayOf(appointment)),
    utcToLocalTime(date_jour, heure_debut),
    otherSide(appointment),
  ];
  return (
    <View style={styles.row} testID="my-appointment">
      <View>
        <Text style={styles.title} numberOfLines={2}>
          {titre}
        </Text>
        <Text style={styles.facts} numberOfLines={2}>
          {facts.filter(Boolean).join(' · ')}
        </Text>
      </View>
      {(!!room_code_meeting || !!onCancel) && (
        <View style={styles.buttons}>
          <JoinButton appointment={appointment} onLeave={onLeave} />
          {onCancel && (
            <Button
              title={t('screens.calendar.appointments.cancel')}
              label={`${t('screens.calendar.appointments.cancel')}: ${titre}`}
              onPress={() => onCancel(appointment)}
              kind="quiet"
              isSmall
            />
          )}
        </View>
      )}
    </View>
  );
});

const createAppointmentStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: {
      gap: spacing.md,
      paddingVertical: spacing.md,
      borderBottomWidth: 1,
      borderBottomColor: colors.hairline,
    },
    title: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    facts: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontVariant: ['tabular-nums'],
    },
    buttons: { flexDirection: 'row', gap: spacing.sm },
  });

const useAppointmentStyles = makeStyles(createAppointmentStyles);
