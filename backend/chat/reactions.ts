import { z } from 'zod';
import type { ReactionKey, ReactionResult, Reactions } from '../../src/server/contracts/chat.ts';
import type { Services } from '../core/services.ts';

const KEYS = ['like', 'love', 'laugh', 'wow', 'sad', 'angry', 'up', 'down'] as const;

export const reactionKey = z.enum(KEYS satisfies readonly ReactionKey[]);

/** The reactions to some messages as one person sees them; messages without any are absent. */
export function reactionsTo({ store }: Services, messages: { id: number }[], userId: number) {
  const rows = store.all<{ id: number; key: ReactionKey; count: number; mine: number }>(
    `SELECT message_id AS id, reaction AS key, count(*) AS count, max(user_id = :userId) AS mine
     FROM reactions WHERE message_id IN (SELECT value FROM json_each(:ids))
     GROUP BY message_id, reaction`,
    { ids: JSON.stringify(messages.map(({ id }) => id)), userId },
  );
  const found = new Map<number, Reactions>();
  for (const { id, key, count, mine } of rows) {
    const message = found.get(id) ?? { reactions: {}, my_reaction: null };
    message.reactions[key] = count;
    if (mine) message.my_reaction = key;
    found.set(id, message);
  }
  return found;
}

export const NO_REACTIONS: Reactions = { reactions: {}, my_reaction: null };

/** Sets a person's one reaction to a message; the same one again takes it back. */
export function react(
  services: Services,
  messageId: number,
  userId: number,
  reaction: ReactionKey,
): ReactionResult {
  const { store } = services;
  const place = { messageId, userId };
  const before = store.get<{ reaction: string }>(
    'SELECT reaction FROM reactions WHERE message_id = :messageId AND user_id = :userId',
    place,
  );
  if (before?.reaction === reaction)
    store.run('DELETE FROM reactions WHERE message_id = :messageId AND user_id = :userId', place);
  else
    store.run(
      `INSERT OR REPLACE INTO reactions (message_id, user_id, reaction)
       VALUES (:messageId, :userId, :reaction)`,
      { ...place, reaction },
    );
  return reactionResult(services, messageId, userId);
}

export const reactionItems = (
  services: Services,
  messages: { id: number }[],
  userId: number,
): ReactionResult[] =>
  [...reactionsTo(services, messages, userId)].map(([message_id, { reactions, my_reaction }]) => ({
    message_id,
    my_reaction,
    counts: reactions,
  }));

export const reactionResult = (services: Services, id: number, userId: number): ReactionResult =>
  reactionItems(services, [{ id }], userId)[0] ?? { message_id: id, my_reaction: null, counts: {} };
