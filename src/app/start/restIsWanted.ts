import { onFirstUse } from '../../platform/firstUse';
import { readToken } from '../../platform/session';

/**
 * The moment to fetch what the sign-in form doesn't need: at once for whoever was signed in, as they
 * will most likely still be; otherwise when the form is first used.
 */
export const restIsWanted: Promise<void> = readToken()
  .catch(() => null)
  .then((token) => (token ? undefined : new Promise((resolve) => onFirstUse(resolve))));
