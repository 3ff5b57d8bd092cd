import type { Services } from '../core/services.ts';

export const hasBlocked = ({ store }: Services, ownerId: number, otherId: number) =>
  !!store.get('SELECT 1 FROM blocks WHERE owner_id = :ownerId AND blocked_id = :otherId', {
    ownerId,
    otherId,
  });

/** Nothing passes between two people once either has blocked the other. */
export const areApart = (services: Services, one: number, other: number) =>
  hasBlocked(services, one, other) || hasBlocked(services, other, one);

export function block({ store, now }: Services, ownerId: number, otherId: number) {
  store.transaction(() => {
    store.run(
      `INSERT INTO blocks (owner_id, blocked_id, blocked_at) VALUES (:ownerId, :otherId, :now)
       ON CONFLICT DO NOTHING`,
      { ownerId, otherId, now: now() },
    );
    store.run(
      `DELETE FROM contact_requests WHERE (sender_id = :ownerId AND receiver_id = :otherId)
       OR (sender_id = :otherId AND receiver_id = :ownerId)`,
      { ownerId, otherId },
    );
  });
}
