import type { ProductType } from '../../src/server/contracts/store.ts';
import type { Services } from '../core/services.ts';
import { findPersonByPseudo } from '../profile/people.ts';
import { own } from './owned.ts';

/** What the main accounts have already, so that calls and the shop show it. */
const OWNED: [pseudo: string, type: ProductType, item: number][] = [
  ['lea', 'mask', 2],
  ['lea', 'background', 1],
  ['lea', 'background', 6],
  ['marco', 'mask', 5],
  ['marco', 'background', 8],
  ['marco', 'theme', 2],
];

const LISTINGS = [
  ['diego', 'Cactus and balloon', 'nobody-move', 900],
  ['sofia', 'Yellow raincoat', 'the-yellow-coat', 3500],
  ['jonas', 'Little robot', 'first-visitor', 4800],
  ['tom', 'Jazz record', 'sunday-record', 1800],
] as const;

export function addDemo(services: Services) {
  const idOf = (pseudo: string) => findPersonByPseudo(services, pseudo)?.id ?? 0;
  for (const [pseudo, type, item] of OWNED) own(services, idOf(pseudo), type, item);
  for (const [pseudo, name, picture, price] of LISTINGS)
    services.store.run(
      `INSERT INTO listings (user_id, name, picture, price)
       VALUES (:userId, :name, :picture, :price)`,
      { userId: idOf(pseudo), name, picture: `/demo/reals/${picture}.webp`, price },
    );
}
