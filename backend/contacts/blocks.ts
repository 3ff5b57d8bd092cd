import type { Services } from '../core/services.ts';
import { endRequests } from './pairs.ts';

export const hasBlocked = ({ store }: Services, ownerId: number, otherId: number) =>
  !!store.get('SELECT 1 FROM blocks WHERE owner_id = :ownerId AND blocked_id = :otherId', {
    ownerId,
    otherId,
  });

/** Nothing passes between two people once either has blocked the other. */
export const areApart = (services: Services, one: number, other: number) =>
  hasBlocked(services, one, other) || hasBlocked(services, other, one);

/** The same for the person of each row of `users`, in the words of a query. */
export const isApartFrom = (userId: `:${string}`) =>
  `EXISTS (SELECT 1 FROM blocks WHERE (owner_id = ${userId} AND blocked_id = users.id)
     OR (owner_id = users.id AND blocked_id = ${userId}))`;

export function block(services: Services, ownerId: number, otherId: number) {
  const { store, now } = services;
  store.transaction(() => {
    store.run(
      `INSERT INTO blocks (owner_id, blocked_id, blocked_at) VALUES (:ownerId, :otherId, :now)
       ON CONFLICT DO NOTHING`,
      { ownerId, otherId, now: now() },
    );
    endRequests(services, ownerId, otherId);
  });
}
