import { dayOf, formatClock, formatDay } from '../ui/format/dates';

/**
 * The agenda has three clocks: the device's own days, UTC for what others book, and plain wall-clock
 * times for hours and reminders. All changes between them are made here. Days are "2027-03-07",
 * times "14:30" or "14:30:00"; nothing here throws.
 */

const MINUTE = 60_000;

/** How long before its start a meeting opens. */
const JOIN_LEAD = 30 * MINUTE;

export const pad2 = (part: number | string) => String(part).padStart(2, '0');

export const toDateString = (date: Date) => dayOf(date.getTime());
export const toMonthString = (date: Date) => toDateString(date).slice(0, 7);

type Clock = 'local' | 'utc';

/**
 * The instant of a day and a time; NaN where there is none. Script engines differ over days such as
 * the 30th of February, so the texts are read here.
 */
export function readInstant(day: string, time: string, clock: Clock = 'local'): number {
  const dayParts = /^(\d{4})-(\d{2})-(\d{2})$/.exec(day);
  const timeParts = /^(\d{2}):(\d{2})(?::(\d{2}))?$/.exec(time);
  if (!dayParts || !timeParts) return Number.NaN;
  const [, year = 0, month = 0, date = 0] = dayParts.map(Number);
  const [, hour = 0, minute = 0, second = 0] = timeParts.map((part) => Number(part ?? 0));
  const lastDate = new Date(Date.UTC(year, month, 0)).getUTCDate();
  if (month < 1 || month > 12 || date < 1 || date > lastDate) return Number.NaN;
  const isEndOfDay = hour === 24 && !minute && !second;
  if ((hour > 23 && !isEndOfDay) || minute > 59 || second > 59) return Number.NaN;
  return clock === 'utc'
    ? Date.UTC(year, month - 1, date, hour, minute, second)
    : new Date(year, month - 1, date, hour, minute, second).getTime();
}

/** When a local day begins; NaN for a text that is none. */
export const readDay = (day: string) => readInstant(day, '00:00');

/** A day some days away. Calendar days: a change of the clocks in between changes nothing. */
export function addDays(day: string, days: number): string {
  const start = new Date(readDay(day));
  return toDateString(new Date(start.getFullYear(), start.getMonth(), start.getDate() + days));
}

/** "5 Mar 2026", in the device's manner. */
export function formatDate(day: string | null | undefined): string {
  if (!day) return '';
  const start = readDay(day);
  return Number.isNaN(start) ? day : formatDay(start);
}

/** "09:30", in the device's manner. */
export function utcToLocalTime(day: string | undefined, time: string | undefined): string {
  if (!day || !time) return '';
  const instant = readInstant(day, time, 'utc');
  return Number.isNaN(instant) ? time.slice(0, 5) : formatClock(instant);
}

const clockOf = (date: Date) => [date.getHours(), date.getMinutes(), date.getSeconds()];

/** "09:30:00", to compare with other times. */
export function utcToLocalHMS(day: string | undefined, time: string | undefined): string {
  if (!day || !time) return time ?? '';
  const instant = readInstant(day, time, 'utc');
  return Number.isNaN(instant) ? time : clockOf(new Date(instant)).map(pad2).join(':');
}

export function localToUtc(day: string, time: string): { date: string; time: string } {
  const instant = readInstant(day, time);
  if (Number.isNaN(instant)) return { date: day, time };
  const text = new Date(instant).toISOString();
  return { date: text.slice(0, 10), time: text.slice(11, 19) };
}

/** Minutes since midnight; 0 for what can't be read. */
export function toMinutes(time: string | undefined): number {
  const [hours, minutes] = (time ?? '').split(':').map((part) => Number.parseInt(part, 10));
  return hours === undefined || minutes === undefined ? 0 : hours * 60 + minutes || 0;
}

type Times = { date_jour?: string; heure_debut?: string; heure_fin?: string };

/**
 * When an appointment begins and ends. Its end carries no day of its own: at or before the start it
 * lies on the next one.
 */
export function spanOf({ date_jour = '', heure_debut = '', heure_fin = heure_debut }: Times) {
  const start = readInstant(date_jour, heure_debut, 'utc');
  const end = readInstant(date_jour, heure_fin, 'utc');
  return { start, end: end < start ? end + 24 * 60 * MINUTE : end };
}

/** The local day on which an appointment begins. */
export function localDayOf(appointment: Times): string {
  const { start } = spanOf(appointment);
  return Number.isNaN(start) ? (appointment.date_jour ?? '') : dayOf(start);
}

/** Sorts by the instant of the start; what has none comes last. */
export const byStart = (one: Times, other: Times) =>
  (spanOf(one).start || Number.MAX_SAFE_INTEGER) - (spanOf(other).start || Number.MAX_SAFE_INTEGER);

/** From when on a meeting can be joined. */
export function computeJoinTimes(day: string, time: string) {
  const startsAt = readInstant(day, time, 'utc');
  return { startsAt, joinAllowedAt: startsAt - JOIN_LEAD };
}

/** "00:59:59", "2d 03:04:05" */
export function formatCountdown(ms: number): string {
  const seconds = Math.max(0, Math.floor(ms / 1000));
  const days = Math.floor(seconds / 86_400);
  const clock = [Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60];
  return `${days ? `${days}d ` : ''}${clock.map(pad2).join(':')}`;
}

export type WeekDay = { dateStr: string; day: number };

/** The days from Monday to Sunday around a day. */
export function getWeekDays(day: string): WeekDay[] {
  const start = readDay(day);
  const date = Number.isNaN(start) ? new Date() : new Date(start);
  const monday = date.getDate() - ((date.getDay() + 6) % 7);
  return Array.from({ length: 7 }, (_, place) => {
    const one = new Date(date.getFullYear(), date.getMonth(), monday + place);
    return { dateStr: toDateString(one), day: one.getDate() };
  });
}

/** Without accents and capitals, for searching. */
export const normalizeText = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/** A free time: its UTC day, and the UTC times of day at which it begins and ends. */
export type DaySlot = { date: string; start: string; end: string };

const spanOfSlot = ({ date, start, end }: DaySlot) =>
  spanOf({ date_jour: date, heure_debut: start, heure_fin: end });

/** The UTC days that a local day touches: two, except at Greenwich. */
export function utcDaysOf(day: string): string[] {
  const first = new Date(readDay(day)).toISOString().slice(0, 10);
  const last = new Date(readDay(addDays(day, 1)) - 1).toISOString().slice(0, 10);
  return first === last ? [first] : [first, last];
}

export const isOnLocalDay = (slot: DaySlot, day: string) => dayOf(spanOfSlot(slot).start) === day;

/** Touching ends don't overlap. */
export function slotsWithoutAppointments(
  slots: readonly DaySlot[],
  appointments: readonly Times[],
): readonly DaySlot[] {
  const taken = appointments.map(spanOf);
  return slots.filter((slot) => {
    const { start, end } = spanOfSlot(slot);
    return !taken.some((one) => start < one.end && end > one.start);
  });
}
