import type { Retention } from '../../src/messaging/chatRecords.ts';

export type { Retention };

const HOUR = 3_600_000;

const LASTS: Record<Retention, number> = {
  off: 0,
  '1h': HOUR,
  '24h': 24 * HOUR,
  '7d': 7 * 24 * HOUR,
  '90d': 90 * 24 * HOUR,
};

export const RETENTIONS = Object.keys(LASTS) as [Retention, ...Retention[]];

export const lastsFor = (retention: Retention) => LASTS[retention];

/** When a copy of a message that was sent at this time runs out; never, without an end. */
export const endOf = (retention: Retention, sentAt: number) =>
  retention === 'off' ? null : sentAt + LASTS[retention];
