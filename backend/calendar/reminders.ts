import { z } from 'zod';
import type {
  Calendar,
  CalendarReminder,
  SentReminder,
} from '../../src/server/contracts/calendar.ts';
import { type Answers, id } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { MINUTE } from '../core/time.ts';
import { day, timezone, typedTime, words } from './fields.ts';
import { instantIn } from './zones.ts';

const COLUMNS = 'id, reminder_date, reminder_time, note, offset_min AS reminder_offset_min';

const sent = {
  date: day,
  time: words(10),
  note: words(2000),
  offset_min: z.number().int().min(0).max(40_320),
  timezone,
  lang: z.enum(['en', 'fr', 'de', 'it', 'es']),
};

/** The row of a reminder: what the person sees, and the instant at which it falls due. */
function row(services: Services, userId: number, reminder: SentReminder) {
  const time = typedTime(services, userId, reminder.time).padEnd(8, ':00');
  const due = instantIn(reminder.timezone, reminder.date, time);
  return {
    userId,
    date: reminder.date,
    time,
    note: reminder.note,
    offset: reminder.offset_min,
    due_at: due - reminder.offset_min * MINUTE,
  };
}

type Reminders = Pick<
  Calendar,
  | 'reminders_get'
  | 'reminders_create'
  | 'reminders_update'
  | 'reminders_delete'
  | 'due_reminders'
  | 'ack_reminders'
>;

export const reminders: Answers<Reminders> = {
  reminders_get: {
    input: { date: day },
    run: ({ input: { date }, caller: { userId }, services }) => ({
      reminders: services.store.all<CalendarReminder>(
        `SELECT ${COLUMNS} FROM reminders WHERE user_id = :userId AND reminder_date = :date
         ORDER BY reminder_time, id`,
        { userId, date },
      ),
    }),
  },

  reminders_create: {
    input: sent,
    run: ({ input, caller, services }) => {
      services.store.run(
        `INSERT INTO reminders (user_id, reminder_date, reminder_time, note, offset_min, due_at)
         VALUES (:userId, :date, :time, :note, :offset, :due_at)`,
        row(services, caller.userId, input),
      );
    },
  },

  // A changed reminder comes again, even if it was seen before.
  reminders_update: {
    input: { id, ...sent },
    run: ({ input, caller, services }) => {
      services.store.run(
        `UPDATE reminders SET reminder_date = :date, reminder_time = :time, note = :note,
           offset_min = :offset, due_at = :due_at, acknowledged = 0
         WHERE id = :id AND user_id = :userId`,
        { id: input.id, ...row(services, caller.userId, input) },
      );
    },
  },

  reminders_delete: {
    input: { id },
    run: ({ input, caller: { userId }, services }) => {
      services.store.run('DELETE FROM reminders WHERE id = :id AND user_id = :userId', {
        id: input.id,
        userId,
      });
    },
  },

  due_reminders: {
    input: {},
    run: ({ caller: { userId }, services }) => ({
      reminders: services.store.all<CalendarReminder>(
        `SELECT ${COLUMNS} FROM reminders
         WHERE user_id = :userId AND due_at <= :now AND acknowledged = 0 ORDER BY due_at`,
        { userId, now: services.now() },
      ),
    }),
  },

  ack_reminders: {
    input: { ids: z.array(id).max(500) },
    run: ({ input, caller: { userId }, services: { store } }) => {
      store.run(
        `UPDATE reminders SET acknowledged = 1
         WHERE user_id = :userId AND id IN (SELECT value FROM json_each(:ids))`,
        { userId, ids: JSON.stringify(input.ids) },
      );
    },
  },
};
