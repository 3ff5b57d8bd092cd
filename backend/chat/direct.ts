import { z } from 'zod';
import type { ConversationSummary, DirectMessage } from '../../src/messaging/chatRecords.ts';
import { hasBlocked } from '../contacts/blocks.ts';
import { type Call, forUser, id, Refusal, type Script } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import type { Session } from '../core/sessions.ts';
import type { MediaKind } from '../core/uploads.ts';
import { findPerson, photoUrl } from '../profile/people.ts';
import { chatWith, hasCopy } from './chats.ts';
import { deleteCopies } from './erasing.ts';
import { keepMedia } from './media.ts';
import { addMessage, findMessage, mediaOf, type NewMessage, readPage } from './messages.ts';
import { NO_REACTIONS, react, reactionKey, reactionsTo } from './reactions.ts';
import { markDelivered, markRead } from './receipts.ts';

export const page = {
  limit: z.coerce.number().int().min(1).max(200).default(100),
  before_id: z.coerce.number().int().min(0).optional(),
};

export const text = z.string().trim().min(1).max(10_000);

export const messageIds = z
  .string()
  .max(5000)
  .transform((list) => list.split(',').map(Number).filter(Number.isSafeInteger));

/** Without a message of ours the app says in its own words that the other person has blocked one. */
function checkMayReach(services: Services, userId: number, otherId: number) {
  if (userId === otherId || !findPerson(services, otherId))
    throw new Refusal({ message: 'There is nobody to write to' });
  if (hasBlocked(services, otherId, userId)) throw new Refusal({ blocked: true });
  if (hasBlocked(services, userId, otherId))
    throw new Refusal({ message: 'You have blocked this person' });
}

function send(services: Services, receiver: number, message: NewMessage) {
  const mine = chatWith(services, message.sender_id, receiver);
  if (message.reply_to && !hasCopy(services, mine, message.reply_to))
    throw new Refusal({ message: 'The message that you answer is gone' });
  const message_id = addMessage(
    services,
    [mine, chatWith(services, receiver, message.sender_id)],
    message,
    receiver,
  );
  return { success: true, message_id, msgid: message_id };
}

const sendMedia = (kind: MediaKind) =>
  forUser({ receiver_id: id }, async ({ input, files, caller, services, origin }) => {
    checkMayReach(services, caller.userId, input.receiver_id);
    const media = await keepMedia(services, kind, files[kind]);
    return {
      ...send(services, input.receiver_id, { sender_id: caller.userId, media }),
      [`${kind}_url`]: `${origin}${media.path}`,
      ...(media.name && { file_name: media.name }),
    };
  });

function history(
  { services, origin, caller }: Call<unknown, Session>,
  contact: number,
  query: Page,
) {
  const { userId } = caller;
  const mine = chatWith(services, userId, contact);
  const [own, theirs] = [mine, chatWith(services, contact, userId)].map((chat) =>
    services.store.get<{ delivered_up_to: number; read_up_to: number }>(
      'SELECT delivered_up_to, read_up_to FROM chats WHERE id = :chat',
      { chat },
    ),
  );
  const rows = readPage(services, mine, query);
  const reactions = reactionsTo(
    services,
    rows.map((row) => row.id),
    userId,
  );
  return rows.map((row): DirectMessage => {
    const is_mine = row.sender_id === userId;
    const receiver = is_mine ? theirs : own;
    return {
      id: row.id,
      sender: row.sender_id,
      receiver: row.receiver_id ?? 0,
      message: row.text,
      date: new Date(row.sent_at).toISOString(),
      is_mine,
      is_delivered: row.id <= (receiver?.delivered_up_to ?? 0),
      is_read: row.id <= (receiver?.read_up_to ?? 0),
      reply_to: row.reply_to,
      sender_name: row.pseudo,
      sender_photo: row.photo,
      sender_photo_url: photoUrl(origin, row.photo),
      ...mediaOf(origin, row),
      ...(reactions.get(row.id) ?? NO_REACTIONS),
    };
  });
}

type Page = { limit: number; before_id?: number | undefined };

/** A message that stands in the caller's own chat with the other person. */
function ownMessage({ services, caller }: Call<unknown, Session>, messageId: number) {
  const message = findMessage(services, messageId);
  const other =
    message?.sender_id === caller.userId ? message.receiver_id : (message?.sender_id ?? null);
  const isTheirs =
    message?.receiver_id && [message.sender_id, message.receiver_id].includes(caller.userId);
  const chat = isTheirs && other ? chatWith(services, caller.userId, other) : 0;
  if (!message || !other || !hasCopy(services, chat, messageId))
    throw new Refusal({ message: 'This message is gone' });
  return { message, other, chat };
}

/** One-to-one conversations. */
export const direct: Script = {
  messages: forUser({ user_id: id, ...page }, (call) => {
    if (!findPerson(call.services, call.input.user_id))
      throw new Refusal({ message: 'This person is no longer here' });
    markDelivered(call.services, call.caller.userId);
    return { success: true, messages: history(call, call.input.user_id, call.input) };
  }),

  send: forUser(
    { receiver_id: id, message: text, reply_to: id.optional() },
    ({ input, caller, services }) => {
      checkMayReach(services, caller.userId, input.receiver_id);
      const message = { sender_id: caller.userId, text: input.message, reply_to: input.reply_to };
      return send(services, input.receiver_id, message);
    },
  ),

  send_image: sendMedia('image'),
  send_audio: sendMedia('audio'),
  send_video: sendMedia('video'),
  send_file: sendMedia('file'),

  mark_read: forUser({ user_id: id }, ({ input, caller, services }) => ({
    success: true,
    updated: markRead(services, caller.userId, input.user_id),
  })),

  // Only the sender can take a message back on both sides; anybody may clear their own.
  delete_message: forUser(
    { message_id: id, option: z.enum(['me', 'both']).default('me') },
    async (call) => {
      const { input, caller, services } = call;
      const { message, other, chat } = ownMessage(call, input.message_id);
      const isForBoth = input.option === 'both' && message.sender_id === caller.userId;
      const chats = isForBoth ? [chat, chatWith(services, other, caller.userId)] : [chat];
      await deleteCopies(services, chats, message.id);
      const option = isForBoth ? 'both' : 'me';
      return { success: true, message_id: message.id, option, other_user_id: other };
    },
  ),

  conversations: forUser({}, ({ caller, services, origin }) => ({
    success: true,
    conversations: services.store
      .all<{ id: number; pseudo: string; photo: string }>(
        `SELECT users.id, pseudo, photo,
           (SELECT max(message_id) FROM copies WHERE chat_id = chats.id) AS latest
         FROM chats JOIN users ON users.id = contact_id
         WHERE owner_id = :userId AND latest IS NOT NULL ORDER BY latest DESC`,
        { userId: caller.userId },
      )
      .map(
        ({ id, pseudo, photo }): ConversationSummary => ({
          contact_id: id,
          contact_name: pseudo,
          contact_photo_url: photoUrl(origin, photo),
        }),
      ),
  })),

  react_message: forUser({ message_id: id, reaction: reactionKey }, (call) => {
    const { input, caller, services } = call;
    const { other } = ownMessage(call, input.message_id);
    checkMayReach(services, caller.userId, other);
    return { success: true, ...react(services, input.message_id, caller.userId, input.reaction) };
  }),

  get_reactions: forUser({ message_ids: messageIds }, ({ input, caller, services }) => {
    const { userId } = caller;
    const own = services.store.all<{ id: number }>(
      `SELECT message_id AS id FROM copies JOIN chats ON chats.id = chat_id
       WHERE message_id IN (SELECT value FROM json_each(:ids)) AND owner_id = :userId`,
      { ids: JSON.stringify(input.message_ids), userId },
    );
    return { success: true, items: reactionItems(services, own, userId) };
  }),
};

export const reactionItems = (services: Services, messages: { id: number }[], userId: number) =>
  [
    ...reactionsTo(
      services,
      messages.map(({ id }) => id),
      userId,
    ),
  ].map(([message_id, { reactions, my_reaction }]) => ({
    message_id,
    counts: reactions,
    my_reaction,
  }));
