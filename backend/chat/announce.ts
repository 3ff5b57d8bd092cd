import type { ReceivedFrame } from '../../src/messaging/socket/frames.ts';
import type { Services } from '../core/services.ts';
import { findMessage, type Message, mediaOf } from './messages.ts';
import { reactionResult } from './reactions.ts';

/**
 * Everybody concerned hears at once of what has been stored, on all of their phones, also the one
 * that it came from: its answer may have been lost.
 */

/** A group, or nothing for a conversation between two people. */
type Place = { groupId?: number };

/** Whose screens show a chat: the one whose side of a conversation it is, or a group's members. */
function findAudience({ store }: Services, chat: number): { people: number[]; place: Place } {
  const found = store.get<{ owner_id: number | null; group_id: number | null }>(
    'SELECT owner_id, group_id FROM chats WHERE id = :chat',
    { chat },
  );
  if (found?.owner_id) return { people: [found.owner_id], place: {} };
  const groupId = found?.group_id ?? 0;
  const members = store.all<{ user_id: number }>(
    'SELECT user_id FROM group_members WHERE group_id = :groupId',
    { groupId },
  );
  return { people: members.map(({ user_id }) => user_id), place: { groupId } };
}

const chatsWith = ({ store }: Services, messageId: number) =>
  store
    .all<{ chat_id: number }>('SELECT chat_id FROM copies WHERE message_id = :messageId', {
      messageId,
    })
    .map(({ chat_id }) => chat_id);

/** The app reads both spellings. */
const by = (person: number) => ({ sender_id: person, senderId: person });

function whoWrote({ store }: Services, userId: number) {
  const sender = store.get<{ pseudo: string; photo: string; gender: string | null }>(
    `SELECT pseudo, photo, profile ->> '$.sexe' AS gender FROM users WHERE id = :userId`,
    { userId },
  );
  return {
    pseudo_utilisateur: sender?.pseudo,
    profilePhoto: sender?.photo,
    sexe_utilisateur: sender?.gender || 'unknown',
  };
}

/** Answers who has heard of it. */
function tellAll(services: Services, message: Message, people: number[], fields: ReceivedFrame) {
  const { id, key, text, sender_id, sent_at } = message;
  return people.filter((person) =>
    services.sockets.send(person, (origin) => ({
      ...fields,
      ...by(sender_id),
      message: text,
      message_id: id,
      sent_at: new Date(sent_at).toISOString(),
      ...mediaOf(origin, message),
      ...(key && person === sender_id && { key }),
    })),
  );
}

export function announceMessage(services: Services, id: number) {
  const message = findMessage(services, id);
  if (!message) return;
  const { sender_id: sender, receiver_id: receiver } = message;
  // Whoever has deleted it by now must not see it again.
  const audiences = chatsWith(services, id).map((chat) => findAudience(services, chat));
  if (!receiver) {
    for (const { people, place } of audiences) {
      const fields = { action: 'new_group_message', ...place, ...whoWrote(services, sender) };
      tellAll(services, message, people, fields as ReceivedFrame);
    }
    return;
  }
  // Its sender's screens have the message before they hear that it was delivered.
  const people = audiences.flatMap(({ people }) => people).sort((one) => (one === sender ? -1 : 1));
  const to = { receiver_id: receiver, receiverId: receiver };
  const heard = tellAll(services, message, people, { action: 'new_message_user', ...to });
  if (!heard.includes(receiver)) return;
  services.store.run(
    `UPDATE chats SET delivered_up_to = max(delivered_up_to, :id)
     WHERE owner_id = :receiver AND contact_id = :sender`,
    { id, receiver, sender },
  );
  services.sockets.send(sender, { action: 'message_delivered', receiver_id: receiver });
}

export function announceReaction(services: Services, message_id: number, reactor: number) {
  const { counts, my_reaction } = reactionResult(services, message_id, reactor);
  for (const chat of chatsWith(services, message_id)) {
    const { people, place } = findAudience(services, chat);
    for (const person of people)
      services.sockets.send(person, {
        action: 'message_reaction',
        ...place,
        ...by(reactor),
        message_id,
        counts,
        ...(person === reactor && { my_reaction }),
      });
  }
}

/** Takes messages that have left a chat off the screens that show it. */
export function announceDeletion(services: Services, chat: number, messageIds: readonly number[]) {
  const { people, place } = findAudience(services, chat);
  for (const person of people)
    for (const message_id of messageIds)
      services.sockets.send(person, { action: 'message_deleted', ...place, message_id });
}
