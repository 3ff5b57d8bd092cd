import { deviceZone } from '../platform/timeZone';
import { type FailureRule, scriptClient } from '../server/client';
import type { Calendar, CancelReason } from '../server/contracts/calendar.ts';

type Sent<Action extends keyof Calendar> = Calendar[Action]['send'];

/** Answers come unchanged, refusals too; an HTTP error rejects with what the body says. */
const needsAnswer: FailureRule = ({ ok, status, body }) => {
  if (!ok) throw new Error(body.error || body.message || `Calendar request failed (${status})`);
};

const calendar = scriptClient('/calendar/ApiCalendar.php', needsAnswer, { action: 'json' });

/** The agenda's only way to the back end. Times are changed between clocks by whoever shows them. */
export const CalendarApi = {
  getMonthOverview: (date_from: string, date_to: string) =>
    calendar.read('month_overview', { date_from, date_to, timezone: deviceZone() }),
  /** A host's free times instead of one's own, where one proposes an appointment to them. */
  getSlots: (date: string, host_id?: number) =>
    calendar.read('get_slots', { date_from: date, date_to: date, host_id }),
  /** `key` is the press: the same over its repeats, so that nothing is booked twice. */
  bookSlot: (fields: Sent<'book'>, key?: string) => calendar.write('book', fields, { key }),
  getDayAppointments: (date: string) =>
    calendar.read('day_appointments', { date, timezone: deviceZone() }),
  getAppointments: (filter: 'upcoming' | 'past') => calendar.read('my_appointments', { filter }),
  cancelAppointment: (event_id: number, reason_code?: CancelReason) =>
    calendar.write('cancel', { event_id, reason_code: reason_code || undefined }),

  getAvailability: () => calendar.read('availability_get'),
  saveAvailability: (fields: Sent<'availability_save'>) =>
    calendar.write('availability_save', fields),
  addBlockedDate: (date: string, reason: string) =>
    calendar.write('blocked_dates_add', { date, reason }),
  removeBlockedDate: (date: string) => calendar.write('blocked_dates_remove', { date }),

  getReminders: (date: string) => calendar.read('reminders_get', { date }),
  createReminder: (fields: Sent<'reminders_create'>) => calendar.write('reminders_create', fields),
  updateReminder: (fields: Sent<'reminders_update'>) => calendar.write('reminders_update', fields),
  deleteReminder: (id: number) => calendar.write('reminders_delete', { id }),
  getDueReminders: () => calendar.read('due_reminders'),
  ackReminders: (ids: number[]) => calendar.write('ack_reminders', { ids }),

  getTimesheetMonth: (month: string) => calendar.read('timesheet_month', { month }),
  addTimesheetBatch: (fields: Sent<'timesheet_add_batch'>) =>
    calendar.write('timesheet_add_batch', fields),
  updateTimesheet: (fields: Sent<'timesheet_update'>) => calendar.write('timesheet_update', fields),
  deleteTimesheet: (id: number) => calendar.write('timesheet_delete', { id }),

  generateShareLink: (fields: Sent<'share_generate_link'>) =>
    calendar.write('share_generate_link', fields),
  shareByEmail: (fields: Sent<'share_email'>) => calendar.write('share_email', fields),
};
