import { z } from 'zod';
import { areApart } from '../contacts/blocks.ts';
import type { Socket } from '../core/liveSockets.ts';
import { id } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { findMember } from './groups/members.ts';
import { findMessage, type Message, mediaOf } from './messages.ts';
import { reactionResult } from './reactions.ts';

/**
 * What a phone announces has been stored before: its frame only says which message. Everything that
 * the other side gets comes from the store, so nobody can write in another's name, smuggle in an
 * address or reach somebody who has blocked them.
 */
type Announcement = { services: Services; userId: number; socket: Socket };

const aboutMessage = z.object({ message_id: id });

/** Both spellings are read by the app. */
const between = (sender: number, receiver: number) => ({
  sender_id: sender,
  senderId: sender,
  receiver_id: receiver,
  receiverId: receiver,
});

function newMessage({ services, userId }: Announcement, message: Message) {
  const receiver = message.receiver_id;
  if (message.sender_id !== userId || !receiver || areApart(services, userId, receiver)) return;
  const reached = services.sockets.send(receiver, (origin) => ({
    action: 'new_message_user',
    ...between(userId, receiver),
    message: message.text,
    message_id: message.id,
    sent_at: new Date(message.sent_at).toISOString(),
    ...mediaOf(origin, message),
  }));
  if (!reached) return;
  services.store.run(
    `UPDATE chats SET delivered_up_to = max(delivered_up_to, :id)
     WHERE owner_id = :receiver AND contact_id = :userId`,
    { id: message.id, receiver, userId },
  );
  services.sockets.send(userId, { action: 'message_delivered', receiver_id: receiver });
}

function reaction({ services, userId }: Announcement, message: Message) {
  const people = [message.sender_id, message.receiver_id];
  const other = people.find((one) => one !== userId);
  if (!other || !people.includes(userId) || areApart(services, userId, other)) return;
  services.sockets.send(other, {
    action: 'message_reaction',
    ...between(userId, other),
    message_id: message.id,
    counts: reactionResult(services, message.id, userId).counts,
  });
}

function groupMessage({ services, userId, socket }: Announcement, message: Message) {
  const { store, sockets } = services;
  const group = store.get<{ id: number }>(
    `SELECT group_id AS id FROM copies JOIN chats ON chats.id = chat_id
     WHERE message_id = :message AND group_id IS NOT NULL`,
    { message: message.id },
  )?.id;
  if (!group || message.sender_id !== userId || !findMember(services, group, userId)) return;
  const sender = store.get<{ pseudo: string; photo: string; gender: string | null }>(
    `SELECT pseudo, photo, profile ->> '$.sexe' AS gender FROM users WHERE id = :userId`,
    { userId },
  );
  const members = store.all<{ id: number }>(
    'SELECT user_id AS id FROM group_members WHERE group_id = :group',
    { group },
  );
  for (const member of members)
    sockets.send(
      member.id,
      (origin) => ({
        action: 'new_group_message',
        groupId: group,
        group_id: group,
        sender_id: userId,
        senderId: userId,
        message: message.text,
        message_id: message.id,
        sent_at: new Date(message.sent_at).toISOString(),
        ...mediaOf(origin, message),
        pseudo_utilisateur: sender?.pseudo,
        profilePhoto: sender?.photo,
        sexe_utilisateur: sender?.gender || 'unknown',
      }),
      socket,
    );
}

const deletion = z.object({ message_id: id, receiverId: id });

/** Takes a message off the other's screen once it is gone from their chat, never before. */
function deleted({ services, userId }: Announcement, frame: unknown) {
  const { data } = deletion.safeParse(frame);
  if (!data || areApart(services, userId, data.receiverId)) return;
  const stillThere = services.store.get(
    `SELECT 1 FROM copies JOIN chats ON chats.id = chat_id
     WHERE message_id = :message_id AND owner_id = :receiverId`,
    data,
  );
  if (!stillThere)
    services.sockets.send(data.receiverId, {
      action: 'message_deleted',
      ...between(userId, data.receiverId),
      message_id: data.message_id,
    });
}

const ABOUT_A_MESSAGE: Record<string, (from: Announcement, message: Message) => void> = {
  new_message_user: newMessage,
  message_reaction: reaction,
  new_group_message: groupMessage,
};

export function relay(from: Announcement, frame: { action: string }) {
  if (frame.action === 'message_deleted') return deleted(from, frame);
  const pass = Object.hasOwn(ABOUT_A_MESSAGE, frame.action) && ABOUT_A_MESSAGE[frame.action];
  if (!pass) return;
  const { data } = aboutMessage.safeParse(frame);
  const message = data && findMessage(from.services, data.message_id);
  if (message) pass(from, message);
}
