import { z } from 'zod';

const USERNAME = /^[a-zA-Z0-9@-]{3,16}$/;
const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;
const PIN = /^\d{6}$/;

const WEAK_PINS = new Set(
  (
    '000000 111111 222222 333333 444444 555555 666666 777777 888888 999999 ' +
    '123456 654321 012345 543210 123123 121212'
  ).split(' '),
);

export const isUsername = (text: string) => USERNAME.test(text);
export const isEmail = (text: string) => text.length <= 254 && EMAIL.test(text);
export const isPin = (text: string) => PIN.test(text);
export const isWeakPin = (pin: string) => WEAK_PINS.has(pin);

export const isStrongPassword = (text: string) =>
  text.length >= 8 && [/[A-Z]/, /[a-z]/, /[0-9]/, /[@$!%*?#&]/].every((kind) => kind.test(text));

/** Phones like to add a blank after an address that they complete. */
export const email = z.string().trim().max(254);

export const language = z.enum(['en', 'fr', 'de', 'it', 'es']);

export type Language = z.output<typeof language>;

const ADULT = 18;

/** What is wrong with a birth date (YYYY-MM-DD), by the code that the app knows; nothing if fine. */
export function birthDateError(text: string, now: number) {
  const [, year = 0, month = 0, day = 0] = (/^(\d{4})-(\d{2})-(\d{2})$/.exec(text) ?? []).map(
    Number,
  );
  const date = new Date(Date.UTC(year, month - 1, day));
  const exists = date.getUTCMonth() === month - 1 && date.getUTCDate() === day;
  if (!exists || year < 1900) return 'invalid_birthdate';
  if (date.getTime() > now) return 'birthdate_future';
  return Date.UTC(year + ADULT, month - 1, day) > now ? 'underage' : undefined;
}
