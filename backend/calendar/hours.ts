import { z } from 'zod';
import type { Calendar } from '../../src/server/contracts/calendar.ts';
import type { Answers } from '../core/script.ts';
import { time, timezone, typedDay, words } from './fields.ts';
import { readWeek } from './freeTimes.ts';
import { keepZone } from './zones.ts';

const weekday = z.number().int().min(0).max(6);

type Hours = Pick<
  Calendar,
  'availability_get' | 'availability_save' | 'blocked_dates_add' | 'blocked_dates_remove'
>;

/** The hours that others can book, on the person's own clock. */
export const hours: Answers<Hours> = {
  availability_get: {
    input: {},
    run: ({ caller: { userId }, services }) => {
      const { rows, blockedWeekdays } = readWeek(services, userId);
      return {
        slots: rows,
        blocked_weekdays: blockedWeekdays,
        blocked_dates: services.store.all<{ blocked_date: string; reason: string }>(
          `SELECT date AS blocked_date, reason FROM blocked_dates
           WHERE user_id = :userId ORDER BY date`,
          { userId },
        ),
      };
    },
  },

  availability_save: {
    input: {
      slots: z.array(z.object({ day_of_week: weekday, start_time: time, end_time: time })).max(100),
      blocked_weekdays: z.array(weekday).max(7),
      timezone,
    },
    run: ({ input, caller: { userId }, services }) =>
      services.store.transaction(() => {
        const { store } = services;
        keepZone(services, userId, input.timezone);
        store.run('UPDATE agendas SET blocked_weekdays = :days WHERE user_id = :userId', {
          userId,
          days: JSON.stringify(input.blocked_weekdays),
        });
        store.run('DELETE FROM availability WHERE user_id = :userId', { userId });
        for (const { day_of_week, start_time, end_time } of input.slots)
          store.run(
            `INSERT INTO availability (user_id, day_of_week, start_time, end_time)
             VALUES (:userId, :day_of_week, :start_time, :end_time)`,
            {
              userId,
              day_of_week,
              start_time: start_time.slice(0, 5),
              end_time: end_time.slice(0, 5),
            },
          );
      }),
  },

  blocked_dates_add: {
    input: { date: words(40), reason: words(300) },
    run: ({ input, caller: { userId }, services }) => {
      const date = typedDay(services, userId, input.date);
      services.store.run(
        `INSERT OR REPLACE INTO blocked_dates (user_id, date, reason)
         VALUES (:userId, :date, :reason)`,
        { userId, date, reason: input.reason },
      );
    },
  },

  blocked_dates_remove: {
    input: { date: words(40) },
    run: ({ input, caller: { userId }, services }) => {
      services.store.run('DELETE FROM blocked_dates WHERE user_id = :userId AND date = :date', {
        userId,
        date: input.date,
      });
    },
  },
};
