import { CalendarApi } from '../../agenda/CalendarApi';
import type { LanguageCode, Translate } from '../../i18n';
import { dayOf, formatClock, formatDay, readTime } from '../../ui/format/dates';

export type AgendaSummary = { label: string; title: string; meta?: string };

/** Agenda times travel in UTC. */
const instantOf = (day: string, time: string) => readTime(`${day}T${time.slice(0, 8)}Z`);

const dayText = (day: string, language: LanguageCode) => {
  const time = readTime(day);
  return time === null ? day : formatDay(time, language);
};

export const todaySummary = (now: number, language: LanguageCode, t: Translate): AgendaSummary => ({
  label: t('screens.profile.calendar.today'),
  title: formatDay(now, language),
});

/** Today's first appointment, else the day's first reminder, else the day itself. */
export async function readAgenda(
  now: number,
  language: LanguageCode,
  t: Translate,
): Promise<AgendaSummary> {
  const today = dayOf(now);
  try {
    const { success, appointments } = await CalendarApi.getAppointments('upcoming');
    for (const { titre, date_jour, heure_debut, heure_fin } of (success && appointments) || []) {
      const start = instantOf(date_jour, heure_debut);
      const end = instantOf(date_jour, heure_fin);
      // Near midnight the day in UTC isn't the day on this clock.
      if (start === null || dayOf(start) !== today) continue;
      const times = [start, ...(end === null ? [] : [end])].map((time) =>
        formatClock(time, language),
      );
      return {
        label: t('screens.profile.calendar.appointment'),
        title: titre || t('screens.calendar.appointments.title'),
        meta: `${formatDay(start, language)} · ${times.join(' - ')}`,
      };
    }
    const answer = await CalendarApi.getReminders(today);
    const [reminder] = (answer.success && answer.reminders) || [];
    if (reminder)
      return {
        label: t('screens.profile.calendar.reminder'),
        title: reminder.note,
        meta: `${dayText(reminder.reminder_date, language)} · ${reminder.reminder_time.slice(0, 5)}`,
      };
  } catch {
    // The day itself is always known.
  }
  return todaySummary(now, language, t);
}
