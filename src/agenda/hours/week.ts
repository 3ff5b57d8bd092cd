import type { WeeklyAvailability } from '../../server/contracts/calendar';

export type Hours = { start_time: string; end_time: string };

/** What somebody offers each week: the hours of seven days from Monday on, and the days off. */
export type Week = { days: readonly (readonly Hours[])[]; blocked: readonly number[] };

export const EMPTY_WEEK: Week = { days: [[], [], [], [], [], [], []], blocked: [] };

const USUAL: Hours = { start_time: '09:00', end_time: '17:00' };

export const readWeek = ({ slots = [], blocked_weekdays = [] }: WeeklyAvailability): Week => ({
  days: EMPTY_WEEK.days.map((_, day) =>
    slots
      .filter(({ day_of_week }) => day_of_week === day)
      .map(({ start_time, end_time }) => ({
        start_time: start_time.slice(0, 5),
        end_time: end_time.slice(0, 5),
      })),
  ),
  blocked: blocked_weekdays,
});

const changeDay = (week: Week, day: number, change: (rows: readonly Hours[]) => Hours[]): Week => ({
  ...week,
  days: week.days.map((rows, place) => (place === day ? change(rows) : rows)),
});

export const toggleBlocked = (week: Week, day: number): Week => ({
  ...week,
  blocked: week.blocked.includes(day)
    ? week.blocked.filter((one) => one !== day)
    : [...week.blocked, day],
});

export const addHours = (week: Week, day: number): Week =>
  changeDay(week, day, (rows) => [...rows, USUAL]);

export const removeHours = (week: Week, day: number, row: number): Week =>
  changeDay(week, day, (rows) => rows.filter((_, place) => place !== row));

export const changeHours = (week: Week, day: number, row: number, change: Partial<Hours>): Week =>
  changeDay(week, day, (rows) =>
    rows.map((hours, place) => (place === row ? { ...hours, ...change } : hours)),
  );

/** As it is sent; rows that still lack a time stay on the screen alone. */
export const weekToSend = ({ days, blocked }: Week) => ({
  slots: days.flatMap((rows, day_of_week) =>
    rows
      .filter(({ start_time, end_time }) => start_time && end_time)
      .map((hours) => ({ day_of_week, ...hours })),
  ),
  blocked_weekdays: [...blocked],
});
