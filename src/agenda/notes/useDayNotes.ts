import { Alert } from 'react-native';
import { useI18n } from '../../i18n';
import { deviceZone } from '../../platform/timeZone';
import type { CalendarAppointment, CalendarReminder } from '../../server/contracts/calendar';
import { dayOf } from '../../ui/format/dates';
import { useAction } from '../../ui/loading/useAction';
import { localToUtc, pad2 } from '../agendaTime';
import { CalendarApi } from '../CalendarApi';
import { checked } from '../state/answers';
import { loadAppointments, loadReminders } from '../state/useAgenda';
import { useLoader } from '../state/useLoader';
import { type NoteCell, noteToRemindOf, REMINDER_LEAD } from './dayNotes';

const NO_ENTRIES: CalendarAppointment[] = [];
const NO_REMINDERS: CalendarReminder[] = [];

/** The notes, bookings and reminders of one day, and what changes them. */
export function useDayNotes(day: string, onChanged: () => void) {
  const { t, language } = useI18n();
  const failed = t('common.errors.unknown');
  const entries = useLoader(day, loadAppointments, NO_ENTRIES);
  const reminders = useLoader(day, loadReminders, NO_REMINDERS);
  const reload = () => {
    entries.reload();
    reminders.reload();
    onChanged();
  };

  const save = async ({ start, end }: NoteCell, title: string) => {
    const from = localToUtc(day, start);
    const answer = await CalendarApi.bookSlot({
      date: from.date,
      start_time: from.time,
      end_time: localToUtc(day, end).time,
      title,
      type: 'in_person',
    });
    checked(answer, t, failed);
    reload();
  };

  const remove = async ({ id_evenement }: CalendarAppointment) => {
    try {
      checked(await CalendarApi.cancelAppointment(id_evenement), t, failed);
      reload();
    } catch (error) {
      Alert.alert(t('screens.calendar.error'), (error as Error).message || failed);
    }
  };
  const askToRemove = (entry: CalendarAppointment) =>
    Alert.alert(t('screens.calendar.dayNotes.deleteTitle'), entry.titre, [
      { text: t('common.buttons.cancel'), style: 'cancel' },
      {
        text: t('common.buttons.delete'),
        style: 'destructive',
        onPress: () => void remove(entry),
      },
    ]);

  const remind = async () => {
    const found = noteToRemindOf(entries.value, day, Date.now());
    if (!found)
      return Alert.alert(
        t('screens.calendar.dayNotes.reminderPastTitle'),
        t('screens.calendar.dayNotes.reminderPastText'),
      );
    const start = new Date(found.start);
    const answer = await CalendarApi.createReminder({
      date: dayOf(found.start),
      time: `${pad2(start.getHours())}:${pad2(start.getMinutes())}`,
      note: found.entry.titre || t('screens.calendar.dayNotes.reminderDefault'),
      offset_min: REMINDER_LEAD,
      timezone: deviceZone(),
      lang: language,
    });
    checked(answer, t, t('screens.calendar.reminders.error'));
  };
  const toggle = useAction(async (isOn: boolean) => {
    try {
      if (isOn) await remind();
      else
        for (const { id } of reminders.value)
          checked(await CalendarApi.deleteReminder(id), t, t('screens.calendar.reminders.error'));
    } catch (error) {
      Alert.alert(t('screens.calendar.error'), (error as Error).message || failed);
    }
    // Some of them may have gone before one failed.
    reload();
  });

  return { entries, reminders, save, askToRemove, toggle };
}
