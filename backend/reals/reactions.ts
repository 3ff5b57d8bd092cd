import type { ReactionAnswer } from '../../src/server/contracts/reals.ts';
import type { Services } from '../core/services.ts';
import { notify } from '../notifications/notify.ts';
import { findForAction } from './access.ts';

type Kind = 'like' | 'dislike';

/** The same reaction again takes it back; the other one takes its place. */
export function react(
  services: Services,
  userId: number,
  realId: number,
  kind: Kind,
): ReactionAnswer {
  const { store } = services;
  return store.transaction(() => {
    const real = findForAction(services, realId, userId);
    const who = { realId, userId };
    const before = store.get<{ kind: Kind }>(
      'SELECT kind FROM real_reactions WHERE real_id = :realId AND user_id = :userId',
      who,
    )?.kind;
    const my_reaction = before === kind ? null : kind;
    if (my_reaction)
      store.run(
        `INSERT OR REPLACE INTO real_reactions (real_id, user_id, kind)
         VALUES (:realId, :userId, :my_reaction)`,
        { ...who, my_reaction },
      );
    else store.run('DELETE FROM real_reactions WHERE real_id = :realId AND user_id = :userId', who);

    const change = (counted: Kind) => Number(my_reaction === counted) - Number(before === counted);
    const counts = store.get<{ likes: number; dislikes: number }>(
      `UPDATE reals SET likes = max(0, likes + :likes), dislikes = max(0, dislikes + :dislikes)
       WHERE id = :realId RETURNING likes, dislikes`,
      { realId, likes: change('like'), dislikes: change('dislike') },
    );
    if (my_reaction === 'like')
      notify(services, real.author_id, { type: 'reaction', actor: userId, preview: real.title });
    return {
      likes_count: counts?.likes ?? 0,
      dislikes_count: counts?.dislikes ?? 0,
      my_reaction,
    };
  });
}
