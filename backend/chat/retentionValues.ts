import type { Retention } from '../../src/server/contracts/retention.ts';
import { DAY, HOUR } from '../core/time.ts';

export type { Retention };

const LASTS: Record<Retention, number> = {
  off: 0,
  '1h': HOUR,
  '24h': DAY,
  '7d': 7 * DAY,
  '90d': 90 * DAY,
};

export const RETENTIONS = Object.keys(LASTS) as [Retention, ...Retention[]];

export const lastsFor = (retention: Retention) => LASTS[retention];

/** When a copy of a message that was sent at this time runs out; never, without an end. */
export const endOf = (retention: Retention, sentAt: number) =>
  retention === 'off' ? null : sentAt + LASTS[retention];
