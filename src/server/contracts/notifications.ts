import type { Nothing } from '../contract.ts';

export type Notifications = {
  /** How many are neither seen nor read. */
  unread_count: { send: Nothing; reply: { count: number } };
};
