import { API_BASE } from '../platform/config';
import { type HttpAnswer, request } from '../platform/http';
import { authHeaders } from '../platform/session';

/** A personal reminder; the back end decides when it is due. */
export type CalendarReminder = {
  id: number;
  /** Year, month and day: 2027-03-07. */
  reminder_date: string;
  /** 14:30:00 */
  reminder_time: string;
  note: string;
};

export type DueReminders = { success?: boolean; reminders?: CalendarReminder[] };

const URL = `${API_BASE}/calendar/ApiCalendar.php`;

/** Answers come unchanged; an HTTP error rejects like a lost network. */
function bodyOf<Body>({ ok, status, body }: HttpAnswer<Body>): Body {
  if (!ok) throw new Error(`Calendar request failed (${status})`);
  return body;
}

export const CalendarApi = {
  getDueReminders: async () =>
    bodyOf(
      await request<DueReminders>('GET', URL, {
        query: { action: 'due_reminders' },
        headers: await authHeaders(),
      }),
    ),

  ackReminders: async (ids: number[]) =>
    bodyOf(
      await request('POST', URL, {
        headers: await authHeaders(),
        json: { action: 'ack_reminders', ids },
      }),
    ),
};
