import { type FailureRule, scriptClient } from '../server/client';

/** Answers come unchanged; an HTTP error rejects like a lost network. */
const needsAnswer: FailureRule = ({ ok, status }) => {
  if (!ok) throw new Error(`Calendar request failed (${status})`);
};

const calendar = scriptClient('/calendar/ApiCalendar.php', needsAnswer, { action: 'json' });

export const CalendarApi = {
  getDueReminders: () => calendar.read('due_reminders'),
  ackReminders: (ids: number[]) => calendar.write('ack_reminders', { ids }),
};
