import type { CalendarReminder } from '../../server/contracts/calendar.ts';

/** The reminders of one signed-in session. */
export type ReminderQueue = {
  current: CalendarReminder | null;
  waiting: readonly CalendarReminder[];
  /** Every reminder that was queued in this session; none is shown twice. */
  known: readonly number[];
};

export const NO_REMINDERS: ReminderQueue = { current: null, waiting: [], known: [] };

const showNext = (queue: ReminderQueue): ReminderQueue => {
  const [next, ...waiting] = queue.waiting;
  return queue.current || !next ? queue : { ...queue, current: next, waiting };
};

export function addReminders(queue: ReminderQueue, due: readonly CalendarReminder[]) {
  const known = new Set(queue.known);
  const fresh = due.filter(({ id }) => !known.has(id) && known.add(id));
  if (fresh.length === 0) return queue;
  return showNext({ ...queue, waiting: [...queue.waiting, ...fresh], known: [...known] });
}

export const closeReminder = (queue: ReminderQueue) => showNext({ ...queue, current: null });

/** 2027-03-07 gives 07/03/2027; anything else stays as it is. */
export function formatReminderDate(date: string): string {
  const pieces = date.split('-');
  return pieces.length === 3 ? pieces.reverse().join('/') : date;
}
