import type { CircleId } from '../../src/server/contracts/contacts.ts';
import type { Services } from '../core/services.ts';
import { findPersonByPseudo } from '../profile/people.ts';
import { connect } from './pairs.ts';

const CONTACTS: [one: string, other: string, circle: CircleId][] = [
  ['lea', 'marco', 1],
  ['lea', 'sofia', 1],
  ['lea', 'camille', 2],
  ['lea', 'tom', 3],
  ['lea', 'diego', 4],
  ['marco', 'diego', 1],
  ['marco', 'anna', 2],
  ['marco', 'tom', 3],
  ['marco', 'camille', 4],
];

const REQUESTS: [sender: string, receiver: string, circle: CircleId][] = [
  ['jonas', 'lea', 1],
  ['jonas', 'marco', 3],
  ['lea', 'anna', 1],
  ['marco', 'sofia', 1],
];

export function addDemo(services: Services) {
  const idOf = (pseudo: string) => findPersonByPseudo(services, pseudo)?.id ?? 0;
  services.store.transaction(() => {
    for (const [one, other, circle] of CONTACTS) connect(services, idOf(one), idOf(other), circle);
    for (const [sender, receiver, circle] of REQUESTS)
      services.store.run(
        `INSERT INTO contact_requests (sender_id, receiver_id, circle, sent_at)
         VALUES (:sender, :receiver, :circle, :now)`,
        { sender: idOf(sender), receiver: idOf(receiver), circle, now: services.now() },
      );
  });
}
