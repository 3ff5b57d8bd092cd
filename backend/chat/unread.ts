import type { Services } from '../core/services.ts';

/** How many messages from each contact the person has not read; contacts without any are absent. */
export const unreadFrom = ({ store }: Services, userId: number): Map<number, number> =>
  new Map(
    store
      .all<{ contact: number; count: number }>(
        `SELECT contact_id AS contact, count(*) AS count FROM chats
         JOIN copies ON chat_id = chats.id AND message_id > read_up_to
         JOIN messages ON messages.id = message_id AND sender_id = contact_id
         WHERE owner_id = :userId
           AND NOT EXISTS (SELECT 1 FROM blocks WHERE owner_id = :userId AND blocked_id = contact_id)
         GROUP BY contact_id`,
        { userId },
      )
      .map(({ contact, count }) => [contact, count]),
  );
