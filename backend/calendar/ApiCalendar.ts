import { z } from 'zod';
import type { Calendar } from '../../src/server/contracts/calendar.ts';
import { type Answers, id } from '../core/script.ts';

export const ApiCalendar: Answers<Calendar> = {
  due_reminders: {
    input: {},
    run: ({ caller, services: { store, now } }) => ({
      reminders: store.all(
        `SELECT id, reminder_date, reminder_time, note FROM reminders
       WHERE user_id = :userId AND due_at <= :now AND acknowledged = 0 ORDER BY due_at`,
        { userId: caller.userId, now: now() },
      ),
    }),
  },

  ack_reminders: {
    input: { ids: z.array(id).max(500) },
    run: ({ input, caller, services: { store } }) =>
      store.transaction(() => {
        for (const reminder of input.ids)
          store.run('UPDATE reminders SET acknowledged = 1 WHERE id = :id AND user_id = :userId', {
            id: reminder,
            userId: caller.userId,
          });
      }),
  },
};
