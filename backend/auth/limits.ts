import { DAY, HOUR, MINUTE, SECOND } from '../core/time.ts';

/** How often something may be tried before it is locked, and for how long. */
export type Limit = { most: number; within: number };

export const PASSWORD_TRIES: Limit = { most: 5, within: HOUR };
export const PIN_TRIES: Limit = { most: 5, within: 15 * MINUTE };
/** Each code can be guessed at a few times, so the number of codes has to end as well. */
export const CODES_SENT: Limit = { most: 10, within: HOUR };
export const TRIES_PER_CODE = 5;

export const CODE_LIFETIME = 5 * MINUTE;
export const RESEND_COOLDOWN = MINUTE;
/** How long a sign-in may rest between two of its steps. */
export const STEP_LIFETIME = 30 * MINUTE;

export const secondsIn = (milliseconds: number) => Math.ceil(milliseconds / SECOND);
export const minutesIn = (milliseconds: number) => Math.ceil(milliseconds / MINUTE);
export const hoursIn = (milliseconds: number) => Math.ceil(milliseconds / HOUR);
export const daysIn = (milliseconds: number) => Math.ceil(milliseconds / DAY);
