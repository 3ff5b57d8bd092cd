import { areApart } from '../contacts/blocks.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { notify } from '../notifications/notify.ts';
import { findPerson } from '../profile/people.ts';
import { refuseBlocked } from './access.ts';

export const isFollowing = ({ store }: Services, follower: number, followed: number) =>
  !!store.get('SELECT 1 FROM follows WHERE follower_id = :follower AND followed_id = :followed', {
    follower,
    followed,
  });

export const audienceOf = ({ store }: Services, userId: number) =>
  store.get<{ followers: number; following: number }>(
    'SELECT followers, following FROM audiences WHERE user_id = :userId',
    { userId },
  ) ?? { followers: 0, following: 0 };

function count({ store }: Services, userId: number, side: 'followers' | 'following', by: number) {
  store.run('INSERT OR IGNORE INTO audiences (user_id) VALUES (:userId)', { userId });
  store.run(`UPDATE audiences SET ${side} = max(0, ${side} + :by) WHERE user_id = :userId`, {
    userId,
    by,
  });
}

/** Doing it twice changes nothing. */
export function follow(services: Services, follower: number, followed: number) {
  const { store } = services;
  refuseBlocked(services, followed, follower);
  if (
    follower === followed ||
    !findPerson(services, followed) ||
    areApart(services, follower, followed)
  )
    throw new Refusal({ error: 'not_found' });
  store.transaction(() => {
    const { changes } = store.run(
      'INSERT OR IGNORE INTO follows (follower_id, followed_id) VALUES (:follower, :followed)',
      { follower, followed },
    );
    if (!changes) return;
    count(services, follower, 'following', 1);
    count(services, followed, 'followers', 1);
    notify(services, followed, { type: 'follow', actor: follower });
  });
}

export function unfollow(services: Services, follower: number, followed: number) {
  const { store } = services;
  store.transaction(() => {
    const { changes } = store.run(
      'DELETE FROM follows WHERE follower_id = :follower AND followed_id = :followed',
      { follower, followed },
    );
    if (!changes) return;
    count(services, follower, 'following', -1);
    count(services, followed, 'followers', -1);
  });
}
