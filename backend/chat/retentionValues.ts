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

/** When a copy runs out whose time begins now, or began then; never, without an end. */
export const endOf = (retention: Retention, start: number) =>
  retention === 'off' ? null : start + LASTS[retention];
