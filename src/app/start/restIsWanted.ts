import { onFirstUse } from '../../platform/firstUse';
import { launchLink } from '../../platform/links';
import { readToken } from '../../platform/session';

const isThere = (value: Promise<string | null>) =>
  value.then(
    (found) => found !== null,
    () => false,
  );

/**
 * The moment to fetch what the sign-in form doesn't need: at once for whoever was signed in, as they
 * will most likely still be, and for a link, which may hold an invitation to keep; otherwise when the
 * form is first used.
 */
export const restIsWanted: Promise<void> = Promise.all([
  isThere(readToken()),
  isThere(launchLink()),
]).then((reasons) =>
  reasons.includes(true) ? undefined : new Promise((resolve) => onFirstUse(resolve)),
);
