import type { Services } from '../core/services.ts';
import { notify } from '../notifications/notify.ts';
import { findPersonByPseudo } from '../profile/people.ts';
import { mayRead } from './access.ts';

/** "@lea" anywhere in a text. */
const NAME = /@([a-z0-9-]{3,16})/gi;

/** Tells people that a comment names them, unless they can't read it or hear of it anyway. */
export function tellMentioned(
  services: Services,
  { realId, author, text, told }: { realId: number; author: number; text: string; told: number },
) {
  for (const [, pseudo = ''] of text.matchAll(NAME)) {
    const id = findPersonByPseudo(services, pseudo)?.id;
    if (id && id !== told && mayRead(services, realId, id))
      notify(services, id, { type: 'mention', actor: author, preview: text });
  }
}
