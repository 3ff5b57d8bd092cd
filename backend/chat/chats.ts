import type { Services } from '../core/services.ts';

/** A person's own side of their conversation with somebody; made when it is first needed. */
export function chatWith({ store }: Services, ownerId: number, contactId: number): number {
  const people = { ownerId, contactId };
  const chat = store.get<{ id: number }>(
    'SELECT id FROM chats WHERE owner_id = :ownerId AND contact_id = :contactId',
    people,
  );
  if (chat) return chat.id;
  return store.run('INSERT INTO chats (owner_id, contact_id) VALUES (:ownerId, :contactId)', people)
    .id;
}

export function chatOfGroup({ store }: Services, groupId: number): number {
  const chat = store.get<{ id: number }>('SELECT id FROM chats WHERE group_id = :groupId', {
    groupId,
  });
  return chat?.id ?? store.run('INSERT INTO chats (group_id) VALUES (:groupId)', { groupId }).id;
}

export const hasCopy = ({ store }: Services, chatId: number, messageId: number) =>
  !!store.get('SELECT 1 FROM copies WHERE chat_id = :chatId AND message_id = :messageId', {
    chatId,
    messageId,
  });
