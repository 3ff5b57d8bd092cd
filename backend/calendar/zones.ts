import { Temporal } from 'temporal-polyfill';
import type { Services } from '../core/services.ts';
import { readProfile } from '../profile/profiles.ts';

/**
 * The agenda has three clocks: instants in milliseconds here, UTC days and times on the wire, and
 * the person's own wall clock for hours and reminders. All changes between them are made here.
 */

/** The instant at which a wall clock in this zone shows that day and time. */
export const instantIn = (zone: string, day: string, time: string) =>
  Temporal.PlainDateTime.from(`${day}T${time}`).toZonedDateTime(zone).epochMilliseconds;

const zoned = (instant: number, zone: string) =>
  Temporal.Instant.fromEpochMilliseconds(instant).toZonedDateTimeISO(zone);

export const dayIn = (zone: string, instant: number) =>
  zoned(instant, zone).toPlainDate().toString();

export const timeIn = (zone: string, instant: number) =>
  zoned(instant, zone).toPlainTime().toString({ smallestUnit: 'second' });

export const addDays = (day: string, days: number) =>
  Temporal.PlainDate.from(day).add({ days }).toString();

/** 0 is Monday. */
export const weekdayOf = (day: string) => Temporal.PlainDate.from(day).dayOfWeek - 1;

export function daysBetween(first: string, last: string): string[] {
  const days = [];
  for (let day = first; day <= last; day = addDays(day, 1)) days.push(day);
  return days;
}

export function isZone(name: string) {
  try {
    return !!new Intl.DateTimeFormat('en', { timeZone: name });
  } catch {
    return false;
  }
}

/** Where most people of a country live, until somebody's phone has told its zone. */
const ZONES: Record<string, string> = {
  France: 'Europe/Paris',
  Italy: 'Europe/Rome',
  Germany: 'Europe/Berlin',
  Spain: 'Europe/Madrid',
  Austria: 'Europe/Vienna',
  Belgium: 'Europe/Brussels',
  Switzerland: 'Europe/Zurich',
  Luxembourg: 'Europe/Luxembourg',
  Portugal: 'Europe/Lisbon',
  Ireland: 'Europe/Dublin',
  'United Kingdom': 'Europe/London',
  'United States': 'America/New_York',
  Canada: 'America/Toronto',
  Japan: 'Asia/Tokyo',
};

export const zoneOf = (services: Services, userId: number): string =>
  services.store.get<{ timezone: string }>('SELECT timezone FROM agendas WHERE user_id = :userId', {
    userId,
  })?.timezone ??
  ZONES[readProfile(services, userId).pays ?? ''] ??
  'Europe/Paris';

export const keepZone = ({ store }: Services, userId: number, timezone: string) =>
  store.run(
    `INSERT INTO agendas (user_id, timezone) VALUES (:userId, :timezone)
     ON CONFLICT (user_id) DO UPDATE SET timezone = excluded.timezone`,
    { userId, timezone },
  );
