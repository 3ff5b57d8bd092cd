import type { AvailabilityRow, MonthOverview } from '../../src/server/contracts/calendar.ts';
import type { Services } from '../core/services.ts';
import { MINUTE } from '../core/time.ts';
import { eventsBetween, eventsOnDays } from './events.ts';
import { addDays, dayIn, daysBetween, instantIn, weekdayOf, zoneOf } from './zones.ts';

const USUAL_LENGTH = 30 * MINUTE;

export type FreeTime = { start: number; end: number };

type Week = { rows: AvailabilityRow[]; blockedWeekdays: number[]; blockedDates: Set<string> };

export function readWeek({ store }: Services, userId: number): Week {
  const agenda = store.get<{ blocked_weekdays: string }>(
    'SELECT blocked_weekdays FROM agendas WHERE user_id = :userId',
    { userId },
  );
  return {
    rows: store.all<AvailabilityRow>(
      `SELECT day_of_week, start_time, end_time FROM availability
       WHERE user_id = :userId ORDER BY day_of_week, start_time`,
      { userId },
    ),
    blockedWeekdays: JSON.parse(agenda?.blocked_weekdays ?? '[]'),
    blockedDates: new Set(
      store
        .all<{ date: string }>('SELECT date FROM blocked_dates WHERE user_id = :userId', { userId })
        .map(({ date }) => date),
    ),
  };
}

const isBlocked = ({ blockedWeekdays, blockedDates }: Week, day: string) =>
  blockedDates.has(day) || blockedWeekdays.includes(weekdayOf(day));

/** The free times of some of the host's own days: their hours, less what is taken or past. */
export function freeTimes(
  services: Services,
  hostId: number,
  days: readonly string[],
  length = USUAL_LENGTH,
  week = readWeek(services, hostId),
): Map<string, FreeTime[]> {
  const zone = zoneOf(services, hostId);
  const [first = '', last = first] = [days[0], days.at(-1)];
  const taken = first
    ? eventsBetween(
        services,
        hostId,
        instantIn(zone, first, '00:00'),
        instantIn(zone, addDays(last, 2), '00:00'),
      )
    : [];
  const now = services.now();
  return new Map(
    days.map((day) => {
      const free: FreeTime[] = [];
      const rows = isBlocked(week, day)
        ? []
        : week.rows.filter(({ day_of_week }) => day_of_week === weekdayOf(day));
      for (const { start_time, end_time } of rows) {
        const lastDay = end_time > start_time ? day : addDays(day, 1);
        const end = instantIn(zone, lastDay, end_time);
        for (let start = instantIn(zone, day, start_time); start + length <= end; start += length)
          if (
            start > now &&
            !taken.some((event) => event.starts_at < start + length && event.ends_at > start)
          )
            free.push({ start, end: start + length });
      }
      return [day, free.sort((a, b) => a.start - b.start)];
    }),
  );
}

/** The free times that begin on a UTC day: the host's own days around it hold them all. */
export const freeOnUtcDay = (services: Services, hostId: number, day: string) =>
  [...freeTimes(services, hostId, [addDays(day, -1), day, addDays(day, 1)]).values()]
    .flat()
    .filter(({ start }) => dayIn('UTC', start) === day);

type Month = { date_from: string; date_to: string; timezone?: string };

/** The days' states on the clock of whoever looks; blocked days are those of the person's own week. */
export function monthOverview(
  services: Services,
  userId: number,
  { date_from, date_to, timezone: zone = zoneOf(services, userId) }: Month,
): MonthOverview {
  const days = daysBetween(date_from, date_to);
  const week = readWeek(services, userId);
  // The days of two clocks differ by one at most.
  const around = [addDays(date_from, -1), ...days, addDays(date_to, 1)];
  const free = [...freeTimes(services, userId, around, undefined, week).values()].flat();
  const available = new Set(free.map(({ start }) => dayIn(zone, start)));
  const booked = new Set(
    eventsOnDays(services, userId, date_from, date_to, zone).flatMap((event) =>
      // One that ends at midnight doesn't touch the next day.
      daysBetween(dayIn(zone, event.starts_at), dayIn(zone, event.ends_at - 1)),
    ),
  );
  return {
    available_days: days.filter((day) => available.has(day)),
    booked_days: days.filter((day) => booked.has(day)),
    blocked_days: days.filter((day) => isBlocked(week, day)),
  };
}
