import type { Translate } from '../../i18n';
import type { CalendarAppointment, CalendarReminder } from '../../server/contracts/calendar';
import { formatDate, utcToLocalTime } from '../agendaTime';

type Day = {
  day: string;
  today: string;
  /** In the order in which they begin. */
  appointments: readonly CalendarAppointment[];
  reminders: readonly CalendarReminder[];
};

type Focus = { label: string; title: string; meta: string };

export const spanText = ({ date_jour, heure_debut, heure_fin }: CalendarAppointment) =>
  `${utcToLocalTime(date_jour, heure_debut)} - ${utcToLocalTime(date_jour, heure_fin)}`;

export const leadText = (t: Translate, { reminder_offset_min }: CalendarReminder) =>
  `${t('screens.calendar.reminders.offset')} ${reminder_offset_min} min`;

/** What matters most on a day: its first appointment, else its first reminder. */
export function focusOf(t: Translate, { day, today, appointments, reminders }: Day): Focus {
  const [appointment] = appointments;
  if (appointment)
    return {
      label: t('screens.profile.calendar.summary.appointment'),
      title: appointment.titre,
      meta: spanText(appointment),
    };
  const [reminder] = reminders;
  if (reminder)
    return {
      label: t('screens.profile.calendar.summary.reminder'),
      title: reminder.note,
      meta: `${reminder.reminder_time.slice(0, 5)} · ${leadText(t, reminder)}`,
    };
  if (day === today)
    return {
      label: t('screens.profile.calendar.summary.today'),
      title: formatDate(day),
      meta: '',
    };
  return { label: formatDate(day), title: '', meta: '' };
}
