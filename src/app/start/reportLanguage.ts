import type { LanguageCode } from '../../i18n/languages';
import { readToken } from '../../platform/session';
import { ask } from '../../server/ask';

/** Tells the back end, which writes e-mails and notifications in the user's language. */
export async function reportLanguage(preferred_lang: LanguageCode) {
  const token = await readToken().catch(() => null);
  if (!token) return;
  ask('POST', '/profile/ApiProfile.php', 'update', { preferred_lang }, { token }).catch(() => {});
}
