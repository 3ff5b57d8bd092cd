import type { TextKey, Translate } from '../i18n';
import { failureText } from '../ui/loading/failureText';

/** The server tells these refusals apart in its text alone. The first that fits counts. */
const REFUSALS: readonly [said: RegExp, text: TextKey][] = [
  [/già inviata|already sent/, 'screens.contacts.requestAlreadySent'],
  [/già ricevuta|already received/, 'screens.contacts.requestReceived'],
  [/già presente|already/, 'screens.contacts.errors.alreadyContact'],
];

/** Why a contact request wasn't sent; `isKnown` where the two have something going on already. */
export function requestRefusal(t: Translate, error: unknown): { text: string; isKnown: boolean } {
  const said = failureText(error, t('screens.contacts.errors.requestFailed'));
  const known = REFUSALS.find(([pattern]) => pattern.test(said))?.[1];
  return { text: known ? t(known) : said, isKnown: !!known };
}
