import type { Reals } from '../../src/server/contracts/reals.ts';
import type { Services } from '../core/services.ts';
import { findReadable, MAY_READ } from './access.ts';

export function hide(services: Services, realId: number, userId: number) {
  findReadable(services, realId, userId);
  services.store.run(
    `INSERT OR IGNORE INTO hidden_reals (user_id, real_id, hidden_at)
     VALUES (:userId, :realId, :now)`,
    { userId, realId, now: services.now() },
  );
}

export function unhide({ store }: Services, realId: number, userId: number) {
  store.run('DELETE FROM hidden_reals WHERE user_id = :userId AND real_id = :realId', {
    userId,
    realId,
  });
}

export const hiddenBy = ({ store }: Services, userId: number) =>
  store
    .all<Reals['hidden_posts']['reply']['hidden_posts'][number] & { at: number }>(
      `SELECT reals.id AS id_real, title, pseudo AS author_name, image AS image_url,
         video AS video_url, hidden_at AS at
       FROM hidden_reals JOIN reals ON reals.id = real_id JOIN users ON users.id = author_id
       WHERE user_id = :reader AND ${MAY_READ} ORDER BY hidden_at DESC`,
      { reader: userId },
    )
    .map(({ at, ...post }) => ({ ...post, hidden_at: new Date(at).toISOString() }));

/** The same report twice is one. */
export function report(services: Services, realId: number, userId: number, reason: string) {
  findReadable(services, realId, userId);
  services.store.run(
    `INSERT OR IGNORE INTO real_reports (real_id, user_id, reason, reported_at)
     VALUES (:realId, :userId, :reason, :now)`,
    { realId, userId, reason, now: services.now() },
  );
}

export const blockedBy = ({ store }: Services, userId: number) =>
  store
    .all<{ user_id: number; username: string; photo_url: string; at: number }>(
      `SELECT users.id AS user_id, pseudo AS username, photo AS photo_url, blocked_at AS at
       FROM blocks JOIN users ON users.id = blocked_id
       WHERE owner_id = :userId ORDER BY blocked_at DESC`,
      { userId },
    )
    .map(({ at, ...person }) => ({ ...person, blocked_at: new Date(at).toISOString() }));

export function unblock({ store }: Services, ownerId: number, otherId: number) {
  store.run('DELETE FROM blocks WHERE owner_id = :ownerId AND blocked_id = :otherId', {
    ownerId,
    otherId,
  });
}
