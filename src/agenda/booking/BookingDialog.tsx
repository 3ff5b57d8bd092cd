import { useState } from 'react';
import { useI18n } from '../../i18n';
import { newKey } from '../../platform/newKey';
import type { MeetingType } from '../../server/contracts/calendar';
import { WorkDialog } from '../../ui/layers/WorkDialog';
import { TextField } from '../../ui/TextField';
import { useLastValue } from '../../ui/useLastValue';
import { type DaySlot, formatDate, localDayOf, utcToLocalTime } from '../agendaTime';
import { CalendarApi } from '../CalendarApi';
import { checked } from '../state/answers';
import { TypeChoice } from './TypeChoice';

type Props = {
  /** The free time that is being booked; the dialog shows while there is one. */
  slot: DaySlot | null;
  onClose: () => void;
  onBooked: () => void;
};

export function BookingDialog({ slot, onClose, onBooked }: Props) {
  const shown = useLastValue(slot);
  if (!shown) return null;
  // Each time that is chosen starts with empty fields.
  return (
    <Booking
      key={`${shown.date} ${shown.start}`}
      slot={shown}
      visible={!!slot}
      onClose={onClose}
      onBooked={onBooked}
    />
  );
}

type BookingProps = Omit<Props, 'slot'> & { slot: DaySlot; visible: boolean };

function Booking({ slot, visible, onClose, onBooked }: BookingProps) {
  const { t } = useI18n();
  const [title, setTitle] = useState('');
  const [description, setDescription] = useState('');
  const [type, setType] = useState<MeetingType>('video_call');
  const [key, setKey] = useState(newKey);
  const { date, start, end } = slot;
  const day = formatDate(localDayOf({ date_jour: date, heure_debut: start }));

  const book = async () => {
    if (!title.trim()) throw new Error(t('screens.calendar.booking.validation'));
    const answer = await CalendarApi.bookSlot(
      {
        date,
        start_time: start,
        end_time: end,
        title: title.trim(),
        description: description.trim(),
        type,
      },
      key,
    );
    // What was answered is over; only a lost answer is asked for again by the same key.
    setKey(newKey());
    checked(answer, t, t('screens.calendar.booking.error'));
    setTitle('');
    setDescription('');
    onBooked();
  };

  return (
    <WorkDialog
      visible={visible}
      onClose={onClose}
      title={t('screens.calendar.booking.title')}
      text={`${day} · ${utcToLocalTime(date, start)} - ${utcToLocalTime(date, end)}`}
      cancelTitle={t('screens.calendar.booking.cancel')}
      action={{
        title: t('screens.calendar.booking.confirm'),
        onPress: book,
        failedText: t('screens.calendar.booking.error'),
      }}
    >
      <TextField
        label={t('screens.calendar.booking.titleField')}
        value={title}
        onChangeText={setTitle}
        maxLength={255}
        isRequired
      />
      <TextField
        label={t('screens.calendar.booking.descField')}
        value={description}
        onChangeText={setDescription}
        maxLength={2000}
      />
      <TypeChoice
        label={t('screens.calendar.booking.typeField')}
        selected={type}
        onSelect={setType}
      />
    </WorkDialog>
  );
}
