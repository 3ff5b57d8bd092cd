import { newKey } from '../platform/newKey';
import { ApiError } from './client';

/**
 * Gives requests the keys of the presses they come from. Whoever presses again because no answer
 * came repeats the first press: what the back end has done already isn't done, or undone, twice.
 */
export function createPresses() {
  const unanswered = new Map<string, string>();
  /** `what` names the action with what it is about: "like 12". */
  return async <Answer>(what: string, ask: (key: string) => Promise<Answer>): Promise<Answer> => {
    const key = unanswered.get(what) ?? newKey();
    unanswered.set(what, key);
    try {
      const answer = await ask(key);
      unanswered.delete(what);
      return answer;
    } catch (error) {
      if (!(error instanceof ApiError && error.cause)) unanswered.delete(what);
      throw error;
    }
  };
}
