import { block } from '../contacts/blocks.ts';
import { forUser, id, Refusal, type Script } from '../core/script.ts';
import { findPerson } from '../profile/people.ts';

export const ApiReals: Script = {
  /** The same block whether it comes from the feed or from the contacts. */
  block_creator: forUser({ user_id: id }, ({ input, caller, services }) => {
    if (input.user_id === caller.userId || !findPerson(services, input.user_id))
      throw new Refusal({ message: 'This person cannot be blocked' });
    block(services, caller.userId, input.user_id);
  }),
};
