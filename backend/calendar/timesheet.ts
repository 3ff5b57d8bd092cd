import { z } from 'zod';
import type { Calendar, TimesheetEntry } from '../../src/server/contracts/calendar.ts';
import { type Answers, id } from '../core/script.ts';
import { day, typedTime, words } from './fields.ts';

const period = { start_time: words(10), end_time: words(10) };

type Timesheet = Pick<
  Calendar,
  'timesheet_month' | 'timesheet_add_batch' | 'timesheet_update' | 'timesheet_delete'
>;

/** Worked hours, on the person's own clock. */
export const timesheet: Answers<Timesheet> = {
  // The month comes as far as it is typed.
  timesheet_month: {
    input: { month: words(20) },
    run: ({ input: { month }, caller: { userId }, services }) => ({
      items: /^\d{4}-\d{2}$/.test(month)
        ? services.store.all<TimesheetEntry>(
            `SELECT id, work_date, start_time, end_time, note FROM timesheet
             WHERE user_id = :userId AND work_date >= :month AND work_date < :month || '-99'
             ORDER BY work_date, start_time, id`,
            { userId, month },
          )
        : [],
    }),
  },

  timesheet_add_batch: {
    input: { date: day, items: z.array(z.object(period)).min(1).max(50), note: words(2000) },
    run: ({ input, caller: { userId }, services }) =>
      services.store.transaction(() => {
        for (const { start_time, end_time } of input.items)
          services.store.run(
            `INSERT INTO timesheet (user_id, work_date, start_time, end_time, note)
             VALUES (:userId, :date, :start, :end, :note)`,
            {
              userId,
              date: input.date,
              start: typedTime(services, userId, start_time),
              end: typedTime(services, userId, end_time),
              note: input.note,
            },
          );
      }),
  },

  timesheet_update: {
    input: { id, date: day, ...period, note: words(2000) },
    run: ({ input, caller: { userId }, services }) => {
      services.store.run(
        `UPDATE timesheet SET work_date = :date, start_time = :start, end_time = :end, note = :note
         WHERE id = :id AND user_id = :userId`,
        {
          id: input.id,
          userId,
          date: input.date,
          start: typedTime(services, userId, input.start_time),
          end: typedTime(services, userId, input.end_time),
          note: input.note,
        },
      );
    },
  },

  timesheet_delete: {
    input: { id },
    run: ({ input, caller: { userId }, services }) => {
      services.store.run('DELETE FROM timesheet WHERE id = :id AND user_id = :userId', {
        id: input.id,
        userId,
      });
    },
  },
};
