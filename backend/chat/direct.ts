import { z } from 'zod';
import type { Texts } from '../../src/i18n/catalogues/section.ts';
import type { Chat, ConversationSummary, SentMessage } from '../../src/server/contracts/chat.ts';
import { inLanguage } from '../auth/texts.ts';
import { hasBlocked } from '../contacts/blocks.ts';
import { type Answers, type Call, id, Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import type { Session } from '../core/sessions.ts';
import type { MediaKind, Upload } from '../core/uploads.ts';
import { findPerson, photoUrl } from '../profile/people.ts';
import { announceMessage, announceReaction } from './announce.ts';
import { chatWith, hasCopy } from './chats.ts';
import { deleteCopies } from './erasing.ts';
import { messageIds, page, text } from './fields.ts';
import { readHistory } from './history.ts';
import { keepMedia } from './media.ts';
import { addMessage, mediaOf, type NewMessage } from './messages.ts';
import { react, reactionItems, reactionKey } from './reactions.ts';
import { markDelivered, markRead } from './receipts.ts';

const OWN_BLOCK: Texts = [
  'You have blocked this person',
  'Tu as bloqué cette personne',
  'Du hast diese Person blockiert',
  'Hai bloccato questa persona',
  'Has bloqueado a esta persona',
];

/** Without a message of ours the app says in its own words that the other person has blocked one. */
function checkMayReach(services: Services, userId: number, otherId: number) {
  const user = findPerson(services, userId);
  if (!user || userId === otherId || !findPerson(services, otherId))
    throw new Refusal({ message: 'There is nobody to write to' });
  if (hasBlocked(services, otherId, userId)) throw new Refusal({ blocked: true });
  if (hasBlocked(services, userId, otherId))
    throw new Refusal({ message: inLanguage(OWN_BLOCK, user.preferred_lang) });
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
  announceMessage(services, message_id);
  return { message_id, msgid: message_id };
}

async function sendMedia<Kind extends MediaKind>(
  { input, caller, key, services, origin }: Call<{ receiver_id: number }>,
  kind: Kind,
  upload: Upload | undefined,
) {
  checkMayReach(services, caller.userId, input.receiver_id);
  const media = await keepMedia(services, kind, upload);
  return {
    ...send(services, input.receiver_id, { sender_id: caller.userId, media, ...(key && { key }) }),
    ...mediaOf(origin, { media_kind: kind, media: media.path, file_name: media.name ?? null }),
  } as SentMessage & { [Field in `${Kind}_url`]: string } & { file_name: string };
}

const to = { receiver_id: id };

/** A message that stands in the caller's own side of a conversation. */
const findOwnMessage = ({ services, caller }: Call<unknown, Session>, messageId: number) =>
  services.store.get<{ chat: number; other: number; sender: number }>(
    `SELECT chats.id AS chat, contact_id AS other, sender_id AS sender FROM copies
     JOIN chats ON chats.id = chat_id JOIN messages ON messages.id = message_id
     WHERE message_id = :messageId AND owner_id = :userId`,
    { messageId, userId: caller.userId },
  );

/** One-to-one conversations. */
export const direct: Answers<Omit<Chat, 'GET chat_settings' | 'POST chat_settings'>> = {
  messages: {
    input: { user_id: id, ...page },
    run: (call) => {
      if (!findPerson(call.services, call.input.user_id)) throw new Refusal({ error: 'not_found' });
      markDelivered(call.services, call.caller.userId);
      return { messages: readHistory(call, call.input.user_id, call.input) };
    },
  },

  send: {
    input: { receiver_id: id, message: text, reply_to: id.optional() },
    run: ({ input, caller, key, services }) => {
      const { receiver_id, message: text, reply_to } = input;
      checkMayReach(services, caller.userId, receiver_id);
      return send(services, receiver_id, { sender_id: caller.userId, text, reply_to, key });
    },
  },

  send_image: { input: to, run: (call) => sendMedia(call, 'image', call.files.image) },
  send_audio: { input: to, run: (call) => sendMedia(call, 'audio', call.files.audio) },
  send_video: { input: to, run: (call) => sendMedia(call, 'video', call.files.video) },
  send_file: { input: to, run: (call) => sendMedia(call, 'file', call.files.file) },

  mark_read: {
    input: { user_id: id },
    run: ({ input, caller, services }) => ({
      updated: markRead(services, caller.userId, input.user_id),
    }),
  },

  // Only the sender can take a message back on both sides; anybody may clear their own.
  delete_message: {
    input: { message_id: id, option: z.enum(['me', 'both']).default('me') },
    run: async (call) => {
      const { input, caller, services } = call;
      const { message_id } = input;
      const found = findOwnMessage(call, message_id);
      // Deleted on another phone, or run out: it only has to leave this screen too.
      if (!found) return { message_id, option: 'me' };
      const { chat, other, sender } = found;
      const isForBoth = input.option === 'both' && sender === caller.userId;
      const chats = isForBoth ? [chat, chatWith(services, other, caller.userId)] : [chat];
      await deleteCopies(services, chats, message_id);
      return {
        message_id,
        option: isForBoth ? 'both' : 'me',
        other_user_id: other,
      };
    },
  },

  // One that erases its messages stays when it is empty: its person must find the setting again.
  conversations: {
    input: {},
    run: ({ caller, services, origin }) => ({
      conversations: services.store
        .all<{ id: number; pseudo: string; photo: string }>(
          `SELECT users.id, pseudo, photo,
           (SELECT max(message_id) FROM copies WHERE chat_id = chats.id) AS latest
         FROM chats JOIN users ON users.id = contact_id
         WHERE owner_id = :userId AND (latest IS NOT NULL OR retention != 'off')
         ORDER BY latest DESC`,
          { userId: caller.userId },
        )
        .map(
          ({ id, pseudo, photo }): ConversationSummary => ({
            contact_id: id,
            contact_name: pseudo,
            contact_photo_url: photoUrl(origin, photo),
          }),
        ),
    }),
  },

  react_message: {
    input: { message_id: id, reaction: reactionKey },
    run: (call) => {
      const { input, caller, services } = call;
      const message = findOwnMessage(call, input.message_id);
      if (!message) throw new Refusal({});
      checkMayReach(services, caller.userId, message.other);
      const result = react(services, input.message_id, caller.userId, input.reaction);
      announceReaction(services, input.message_id, caller.userId);
      return result;
    },
  },

  get_reactions: {
    input: { message_ids: messageIds },
    run: ({ input, caller, services }) => {
      const { userId } = caller;
      const own = services.store.all<{ id: number }>(
        `SELECT message_id AS id FROM copies JOIN chats ON chats.id = chat_id
       WHERE message_id IN (SELECT value FROM json_each(:ids)) AND owner_id = :userId`,
        { ids: JSON.stringify(input.message_ids), userId },
      );
      return { items: reactionItems(services, own, userId) };
    },
  },
};
