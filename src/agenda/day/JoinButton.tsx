import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CalendarAppointment } from '../../server/contracts/calendar';
import { openRoute } from '../../ui/navigation/navigate';
import { makeStyles, type Theme } from '../../ui/theme';
import { formatCountdown } from '../agendaTime';
import { useCountdown } from './useCountdown';

type Props = {
  appointment: CalendarAppointment;
  /** What lies above the app's screens has to go first. */
  onLeave?: () => void;
};

/** Opens the meeting of a video appointment; until half an hour before, it counts down. */
export function JoinButton({ appointment, onLeave }: Props) {
  const styles = useJoinStyles();
  const { t } = useI18n();
  const { room_code_meeting: roomCode, titre: title, date_jour, heure_debut } = appointment;
  const left = useCountdown(date_jour, heure_debut);
  if (!roomCode) return null;
  const isClosed = left > 0;
  const join = () => {
    onLeave?.();
    openRoute('MeetingRoom', { roomCode, title });
  };
  return (
    <Pressable
      onPress={join}
      disabled={isClosed}
      role="button"
      aria-disabled={isClosed}
      aria-label={`${t('screens.calendar.appointments.join')}: ${title}`}
      style={styles.touchArea}
    >
      {({ pressed }) => (
        <View style={[styles.face, isClosed && styles.closed, pressed && styles.pressed]}>
          <Text style={[styles.text, isClosed && styles.closedText]}>
            {isClosed ? formatCountdown(left) : t('screens.calendar.appointments.join')}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

const createJoinStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    touchArea: { paddingVertical: 4, marginVertical: -4 },
    face: {
      minWidth: 88,
      minHeight: 36,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: 18,
      borderWidth: 1,
      borderColor: colors.primaryAlpha(0.4),
      backgroundColor: colors.primaryAlpha(0.12),
    },
    closed: { borderColor: colors.borderLight, backgroundColor: colors.surface2 },
    pressed: { opacity: 0.75 },
    text: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    closedText: { color: colors.textMuted },
  });

const useJoinStyles = makeStyles(createJoinStyles);
