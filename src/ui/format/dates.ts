import type { Translate } from '../../i18n';
import { deviceLocale } from '../../platform/device';

/**
 * A date as the back end writes it, as a moment; null when there is none. A date without a time is a
 * local day (the browser would take it for one in Greenwich, which is the day before in America),
 * and a time without a zone is a local time.
 */
export function readTime(text: string | null | undefined): number | null {
  const [, date, time] = /^(\d{4}-\d{2}-\d{2})(?:[ T](.+))?$/.exec(text?.trim() ?? '') ?? [];
  if (!date) return null;
  const moment = new Date(`${date}T${time ?? '00:00'}`).getTime();
  return Number.isNaN(moment) ? null : moment;
}

/** When the local day of a time began, or another day before or after it. */
export function startOfDay(time: number, days = 0): number {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
}

/** The local day of a time as "2027-01-14". */
export function dayOf(time: number): string {
  const date = new Date(time);
  const two = (part: number) => String(part).padStart(2, '0');
  return `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;
}

/**
 * Makes a text of a time in the device's own manner, or in a language's. Making a formatter takes
 * longer than drawing a row, so each is made once: call this at the top of a module.
 */
export function formatter(options: Intl.DateTimeFormatOptions) {
  const made = new Map<string | undefined, Intl.DateTimeFormat>();
  return (time: number, locale = deviceLocale()): string => {
    let format = made.get(locale);
    if (!format) {
      format = new Intl.DateTimeFormat(locale, options);
      made.set(locale, format);
    }
    return format.format(time);
  };
}

/** "14:30" */
export const formatClock = formatter({ hour: '2-digit', minute: '2-digit' });
/** "14 Jan 2027" */
export const formatDay = formatter({ day: 'numeric', month: 'short', year: 'numeric' });
/** "14/01/2027" */
export const formatShortDay = formatter({ day: '2-digit', month: '2-digit', year: 'numeric' });
/** "Thursday, 14 January" */
export const formatLongDay = formatter({ weekday: 'long', day: 'numeric', month: 'long' });
/** "14 Jan 2027, 14:30" */
export const formatMoment = formatter({ dateStyle: 'medium', timeStyle: 'short' });

const HOUR = 60;
const DAY = 24 * HOUR;

/**
 * How long ago something was: "now", "5 min", "2 h", "3 d", and from a week on its day. (The phone's
 * script engine has no relative times of its own.)
 */
export function formatAgo(time: number, now: number, t: Translate): string {
  const minutes = Math.max(0, Math.floor((now - time) / 60_000));
  if (minutes < 1) return t('common.time.now');
  if (minutes < HOUR) return t('common.time.minutes', { count: minutes });
  if (minutes < DAY) return t('common.time.hours', { count: Math.floor(minutes / HOUR) });
  if (minutes < 7 * DAY) return t('common.time.days', { count: Math.floor(minutes / DAY) });
  return formatDay(time);
}
