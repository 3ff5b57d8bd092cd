import { useReducer } from 'react';
import { CalendarApi } from '../../agenda/CalendarApi';
import type { CalendarReminder } from '../../server/contracts/calendar.ts';
import { usePoller } from '../../ui/loading/usePoller';
import { ReminderToast } from './ReminderToast';
import { addReminders, closeReminder, NO_REMINDERS, type ReminderQueue } from './reminderQueue';

const POLL_MS = 30_000;

type Event = { due: readonly CalendarReminder[] } | 'closed';

const reduce = (queue: ReminderQueue, event: Event) =>
  event === 'closed' ? closeReminder(queue) : addReminders(queue, event.due);

/**
 * Shows due reminders above any screen, one after the other. It lives as long as the session of one
 * user (the caller gives it the token as its key), so nobody sees another account's reminders.
 */
export function Reminders() {
  const [{ current }, send] = useReducer(reduce, NO_REMINDERS);

  usePoller(async (isCurrent) => {
    const { success, reminders } = await CalendarApi.getDueReminders();
    if (isCurrent() && success === true && reminders?.length) send({ due: reminders });
  }, POLL_MS);

  const close = () => {
    // Not repeated on failure: the back end reports the reminder again in a later session.
    if (current) CalendarApi.ackReminders([current.id]).catch(() => {});
    send('closed');
  };
  return current && <ReminderToast key={current.id} reminder={current} onClose={close} />;
}
