import type { Nothing } from '../contract.ts';

export type Reals = {
  /** The same block whether it comes from the feed or from the contacts. */
  block_creator: { send: { user_id: number }; reply: Nothing };
};
