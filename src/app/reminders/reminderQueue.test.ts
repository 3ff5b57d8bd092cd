import type { CalendarReminder } from '../../server/contracts/calendar.ts';
import { addReminders, closeReminder, formatReminderDate, NO_REMINDERS } from './reminderQueue';

const due = (...ids: number[]) =>
  ids.map(
    (id): CalendarReminder => ({
      id,
      reminder_date: '2027-03-07',
      reminder_time: '14:30:00',
      note: '',
      reminder_offset_min: 0,
    }),
  );

test('due reminders show one after the other, each once, however often they are reported', () => {
  let queue = addReminders(NO_REMINDERS, due(3, 1, 3));
  const shown: (number | undefined)[] = [];
  for (let round = 0; round < 4; round += 1) {
    shown.push(queue.current?.id);
    queue = addReminders(queue, due(1, 2, 3));
    queue = closeReminder(queue);
  }
  expect(shown).toEqual([3, 1, 2, undefined]);
});

test.each([
  ['2027-03-07', '07/03/2027'],
  ['7 March', '7 March'],
  ['2027-03-07-1', '2027-03-07-1'],
])('the date %s reads %s', (date, text) => {
  expect(formatReminderDate(date)).toBe(text);
});
