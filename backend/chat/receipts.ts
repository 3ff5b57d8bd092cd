import type { Services } from '../core/services.ts';

const NEWEST = '(SELECT max(message_id) FROM copies WHERE chat_id = chats.id)';

/** The person's phone has heard of everything that was sent to it; whoever sent it learns that. */
export function markDelivered({ store, sockets }: Services, userId: number) {
  const waiting = store.all<{ contact_id: number }>(
    `SELECT contact_id FROM chats WHERE owner_id = :userId AND EXISTS (
       SELECT 1 FROM copies JOIN messages ON messages.id = message_id
       WHERE chat_id = chats.id AND message_id > delivered_up_to AND sender_id = contact_id)`,
    { userId },
  );
  store.run(
    `UPDATE chats SET delivered_up_to = ${NEWEST}
     WHERE owner_id = :userId AND delivered_up_to < ${NEWEST}`,
    { userId },
  );
  for (const { contact_id } of waiting)
    sockets.send(contact_id, { action: 'message_delivered', receiver_id: userId });
}

/** Answers how many messages the person had not read. */
export function markRead(services: Services, userId: number, contactId: number): number {
  const { store, sockets } = services;
  const unread = store.get<{ count: number }>(
    `SELECT count(*) AS count FROM chats
     JOIN copies ON chat_id = chats.id AND message_id > read_up_to
     JOIN messages ON messages.id = message_id AND sender_id = contact_id
     WHERE owner_id = :userId AND contact_id = :contactId`,
    { userId, contactId },
  );
  store.run(
    `UPDATE chats SET read_up_to = ${NEWEST}, delivered_up_to = ${NEWEST}
     WHERE owner_id = :userId AND contact_id = :contactId AND read_up_to < ${NEWEST}`,
    { userId, contactId },
  );
  if (unread?.count) sockets.send(contactId, { action: 'message_read', reader_id: userId });
  return unread?.count ?? 0;
}
