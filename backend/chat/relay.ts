import { z } from 'zod';
import { areApart } from '../contacts/blocks.ts';
import { id } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { announceMessage, announceReaction } from './announce.ts';
import { findMessage } from './messages.ts';

/**
 * Phones announce, too, what they have stored. Everybody has heard it by then; it is only said once
 * more, for a line that has just been replaced. The frame names the message, and all that is passed
 * on comes from the store: nobody writes in another's name, smuggles in an address, reaches somebody
 * who has blocked them, or brings back what was deleted.
 */
const frameShape = z.object({ action: z.string(), message_id: id, receiverId: id.optional() });

export function relay(services: Services, userId: number, sent: object) {
  const { data: frame } = frameShape.safeParse(sent);
  if (!frame) return;
  const { action, message_id, receiverId } = frame;
  if (action === 'message_deleted') return relayDeletion(services, userId, message_id, receiverId);
  const message = findMessage(services, message_id);
  if (!message) return;
  const { sender_id, receiver_id } = message;
  if (receiver_id && areApart(services, sender_id, receiver_id)) return;
  const isSender = sender_id === userId;
  if (isSender && (action === 'new_message_user' || action === 'new_group_message'))
    announceMessage(services, message_id);
  if (action === 'message_reaction' && (isSender || receiver_id === userId))
    announceReaction(services, message_id, userId);
}

function relayDeletion(services: Services, userId: number, message_id: number, receiver = 0) {
  const isThere = services.store.get(
    `SELECT 1 FROM copies JOIN chats ON chats.id = chat_id
     WHERE message_id = :message_id AND owner_id = :receiver`,
    { message_id, receiver },
  );
  if (!isThere && !areApart(services, userId, receiver))
    services.sockets.send(receiver, {
      action: 'message_deleted',
      sender_id: userId,
      senderId: userId,
      message_id,
    });
}
