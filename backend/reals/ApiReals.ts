import type { Reals } from '../../src/server/contracts/reals.ts';
import { block } from '../contacts/blocks.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { findPerson } from '../profile/people.ts';

export const ApiReals: Answers<Reals> = {
  /** The same block whether it comes from the feed or from the contacts. */
  block_creator: {
    input: { user_id: id },
    run: ({ input, caller, services }) => {
      if (input.user_id === caller.userId || !findPerson(services, input.user_id))
        throw new Refusal({ message: 'This person cannot be blocked' });
      block(services, caller.userId, input.user_id);
    },
  },
};
