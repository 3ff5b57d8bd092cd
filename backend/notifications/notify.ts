import { areApart } from '../contacts/blocks.ts';
import type { Services } from '../core/services.ts';

export type Notice = {
  type: string;
  /** Whom it is about. */
  actor: number;
  /** A few words of what it is about. */
  preview?: string;
};

const LONGEST_PREVIEW = 120;

/**
 * Tells somebody what another person did. Nobody hears of themselves or of people they are apart
 * from, and the same thing done again (a like taken back and given anew) is no news.
 */
export function notify(services: Services, userId: number, { type, actor, preview = '' }: Notice) {
  if (userId === actor || areApart(services, userId, actor)) return;
  const plain = Array.from(preview).slice(0, LONGEST_PREVIEW).join('');
  services.store.run(
    `INSERT INTO notifications (user_id, type, actor_id, preview, created_at)
     SELECT :userId, :type, :actor, :plain, :now
     WHERE NOT EXISTS (SELECT 1 FROM notifications
       WHERE user_id = :userId AND type = :type AND actor_id = :actor AND preview = :plain)`,
    { userId, type, actor, plain, now: services.now() },
  );
}
