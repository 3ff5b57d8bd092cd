import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CalendarAppointment, CancelReason } from '../../server/contracts/calendar';
import { WorkDialog } from '../../ui/layers/WorkDialog';
import { OptionRow } from '../../ui/rows/OptionRow';
import { makeStyles, type Theme } from '../../ui/theme';
import { useLastValue } from '../../ui/useLastValue';
import { CalendarApi } from '../CalendarApi';
import { checked } from '../state/answers';

const CANCEL_REASON_CODES: readonly CancelReason[] = [
  'personal_emergency',
  'illness',
  'schedule_conflict',
  'professional_urgent',
  'technical_issue',
  'reschedule_needed',
];

type Props = {
  /** The appointment that is being cancelled; the dialog shows while there is one. */
  appointment: CalendarAppointment | null;
  onClose: () => void;
  onCancelled: () => void;
};

export function CancelDialog({ appointment, onClose, onCancelled }: Props) {
  const shown = useLastValue(appointment);
  if (!shown) return null;
  return (
    <Cancelling
      key={shown.id_evenement}
      appointment={shown}
      visible={!!appointment}
      onClose={onClose}
      onCancelled={onCancelled}
    />
  );
}

type CancellingProps = Omit<Props, 'appointment'> & {
  appointment: CalendarAppointment;
  visible: boolean;
};

function Cancelling({ appointment, visible, onClose, onCancelled }: CancellingProps) {
  const styles = useCancelStyles();
  const { t } = useI18n();
  const [reason, setReason] = useState<CancelReason>('personal_emergency');
  const close = () => {
    setReason('personal_emergency');
    onClose();
  };
  const cancel = async () => {
    const answer = await CalendarApi.cancelAppointment(appointment.id_evenement, reason);
    checked(answer, t, t('screens.calendar.booking.cancelFailed'));
    onCancelled();
  };
  return (
    <WorkDialog
      visible={visible}
      onClose={close}
      title={t('screens.calendar.appointments.cancelModal.title')}
      text={t('screens.calendar.appointments.cancelModal.subtitle')}
      cancelTitle={t('screens.calendar.appointments.cancelModal.back')}
      action={{
        title: t('screens.calendar.appointments.cancelModal.confirm'),
        onPress: cancel,
        failedText: t('screens.calendar.booking.cancelFailed'),
      }}
    >
      <View role="radiogroup" aria-label={t('screens.calendar.appointments.cancelModal.title')}>
        {CANCEL_REASON_CODES.map((code) => (
          <OptionRow
            key={code}
            title={t(`screens.calendar.appointments.cancelModal.reasons.${code}`)}
            isChosen={code === reason}
            onChoose={() => setReason(code)}
          />
        ))}
      </View>
      <Text style={styles.preview}>
        {`“${t(`screens.calendar.appointments.cancelModal.previews.${reason}`)}”`}
      </Text>
    </WorkDialog>
  );
}

const createCancelStyles = ({ colors, fontSize }: Theme) =>
  StyleSheet.create({
    preview: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontStyle: 'italic',
    },
  });

const useCancelStyles = makeStyles(createCancelStyles);
