import type { NotificationType } from '../../src/server/contracts/notifications.ts';
import { areApart } from '../contacts/blocks.ts';
import type { Services } from '../core/services.ts';

export const TYPES = [
  'real_post',
  'multi_post',
  'live_start',
  'event_created',
  'reaction',
  'comment',
  'reply',
  'follow',
  'mention',
  'contact_accepted',
] as const satisfies NotificationType[];

export type Notice = {
  type: NotificationType;
  /** Whom it is about. */
  actor: number;
  /** A few words of what it is about. */
  preview?: string;
};

const LONGEST_PREVIEW = 120;

/** Whether somebody wants to hear of this kind of thing, and of this person. */
const isWanted = ({ store }: Services, userId: number, { type, actor }: Notice) =>
  !store.get(
    `SELECT 1 FROM notification_channels
     WHERE user_id = :userId AND type = :type AND channel = 'off'
     UNION ALL SELECT 1 FROM muted_actors WHERE user_id = :userId AND actor_id = :actor`,
    { userId, type, actor },
  );

/**
 * Tells somebody what another person did. Nobody hears of themselves or of people they are apart
 * from or have muted, and the same thing done again (a like taken back and given anew) is no news.
 */
export function notify(services: Services, userId: number, notice: Notice) {
  const { type, actor, preview = '' } = notice;
  if (userId === actor || areApart(services, userId, actor)) return;
  if (!isWanted(services, userId, notice)) return;
  const plain = Array.from(preview).slice(0, LONGEST_PREVIEW).join('');
  services.store.run(
    `INSERT INTO notifications (user_id, type, actor_id, preview, created_at)
     SELECT :userId, :type, :actor, :plain, :now
     WHERE NOT EXISTS (SELECT 1 FROM notifications
       WHERE user_id = :userId AND type = :type AND actor_id = :actor AND preview = :plain)`,
    { userId, type, actor, plain, now: services.now() },
  );
}
