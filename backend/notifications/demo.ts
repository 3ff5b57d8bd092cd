import type { Services } from '../core/services.ts';
import { MINUTE } from '../core/time.ts';
import { MAIN_ACCOUNTS } from '../demo/accounts.ts';
import { findPersonByPseudo } from '../profile/people.ts';

/** Who did what, oldest first. */
const NOTICES = [
  { actor: 'camille', type: 'contact_accepted', minutesAgo: 2900 },
  { actor: 'jonas', type: 'event_created', minutesAgo: 1560 },
  { actor: 'tom', type: 'follow', minutesAgo: 190 },
  { actor: 'sofia', type: 'follow', minutesAgo: 35 },
];

export function addDemo(services: Services) {
  const idOf = (pseudo: string) => findPersonByPseudo(services, pseudo)?.id ?? 0;
  for (const { pseudo } of MAIN_ACCOUNTS)
    for (const { actor, type, minutesAgo } of NOTICES)
      services.store.run(
        `INSERT INTO notifications (user_id, type, actor_id, created_at)
         VALUES (:userId, :type, :actorId, :time)`,
        {
          userId: idOf(pseudo),
          type,
          actorId: idOf(actor),
          time: services.now() - minutesAgo * MINUTE,
        },
      );
}
