import type { GroupMessage, Groups } from '../../../src/server/contracts/groups.ts';
import { type Answers, type Call, id, Refusal } from '../../core/script.ts';
import type { Session } from '../../core/sessions.ts';
import type { Upload } from '../../core/uploads.ts';
import { photoUrl } from '../../profile/people.ts';
import { announceMessage, announceReaction } from '../announce.ts';
import { chatOfGroup, hasCopy } from '../chats.ts';
import { deleteCopies } from '../erasing.ts';
import { messageIds, page, text } from '../fields.ts';
import { keepMedia } from '../media.ts';
import { addMessage, findMessage, mediaOf, type NewMessage, readPage } from '../messages.ts';
import { NO_REACTIONS, react, reactionItems, reactionKey, reactionsTo } from '../reactions.ts';
import { findMember, MODERATOR, ownPlace } from './members.ts';

type GroupCall = Call<{ group_id: number }, Session>;

function send(call: GroupCall, message: Omit<NewMessage, 'sender_id'>) {
  const { services, caller, key, input } = call;
  const chat = chatOfGroup(services, input.group_id);
  const message_id = addMessage(services, [chat], { ...message, sender_id: caller.userId, key });
  announceMessage(services, message_id);
  return { message_id };
}

function checkMayWrite(call: GroupCall) {
  if (ownPlace(call).suspended_until > call.services.now())
    throw new Refusal({ message: 'You are suspended in this group' });
}

async function sendMedia<Kind extends 'image' | 'audio'>(
  call: GroupCall,
  kind: Kind,
  upload: Upload | undefined,
) {
  checkMayWrite(call);
  const media = await keepMedia(call.services, kind, upload);
  const address = { [`${kind}_url`]: `${call.origin}${media.path}` };
  return { ...send(call, { media }), ...(address as { [Field in `${Kind}_url`]: string }) };
}

const to = { group_id: id };

function groupMessage(call: Call<{ group_id: number; message_id: number }, Session>) {
  const { services, input } = call;
  const chat = chatOfGroup(services, input.group_id);
  const message = findMessage(services, input.message_id);
  if (!message || !hasCopy(services, chat, message.id))
    throw new Refusal({ message: 'This message is gone' });
  return { chat, message };
}

type Messages = Omit<
  Groups,
  'groups' | 'create_group' | 'group_members' | 'add_member' | 'remove_member' | 'leave_group'
>;

export const groupMessages: Answers<Messages> = {
  // No other request tells that a member has read the group, so reading it here does.
  group_messages: {
    input: { group_id: id, ...page },
    run: (call) => {
      ownPlace(call);
      const { input, caller, services, origin } = call;
      const { group_id } = input;
      const rows = readPage(services, chatOfGroup(services, group_id), input);
      const reactions = reactionsTo(services, rows, caller.userId);
      services.store.run(
        `UPDATE group_members SET read_up_to = max(read_up_to, :newest)
       WHERE group_id = :group_id AND user_id = :userId`,
        { newest: rows.at(-1)?.id ?? 0, group_id, userId: caller.userId },
      );
      const messages = rows.map(
        (row): GroupMessage => ({
          id: row.id,
          group_id,
          sender_id: row.sender_id,
          message: row.text,
          sent_at: new Date(row.sent_at).toISOString(),
          is_mine: row.sender_id === caller.userId,
          sender_name: row.pseudo,
          sender_photo: row.photo,
          sender_photo_url: photoUrl(origin, row.photo),
          sender_gender: row.gender || 'unknown',
          ...mediaOf(origin, row),
          ...(row.sender_id === caller.userId && row.key && { key: row.key }),
          ...(reactions.get(row.id) ?? NO_REACTIONS),
        }),
      );
      return { messages };
    },
  },

  send_group: {
    input: { group_id: id, message: text },
    run: (call) => {
      checkMayWrite(call);
      return send(call, { text: call.input.message });
    },
  },

  send_image_group: { input: to, run: (call) => sendMedia(call, 'image', call.files.image) },
  send_audio_group: { input: to, run: (call) => sendMedia(call, 'audio', call.files.audio) },

  react_group_message: {
    input: { group_id: id, message_id: id, reaction: reactionKey },
    run: (call) => {
      checkMayWrite(call);
      const { message } = groupMessage(call);
      const { services, caller, input } = call;
      const result = react(services, message.id, caller.userId, input.reaction);
      announceReaction(services, message.id, caller.userId);
      return result;
    },
  },

  get_group_reactions: {
    input: { group_id: id, message_ids: messageIds },
    run: (call) => {
      ownPlace(call);
      const { services, caller, input } = call;
      const inGroup = services.store.all<{ id: number }>(
        `SELECT message_id AS id FROM copies
       WHERE message_id IN (SELECT value FROM json_each(:ids)) AND chat_id = :chat`,
        { ids: JSON.stringify(input.message_ids), chat: chatOfGroup(services, input.group_id) },
      );
      return { items: reactionItems(services, inGroup, caller.userId) };
    },
  },

  delete_group_message: {
    input: { group_id: id, message_id: id },
    run: async (call) => {
      const own = ownPlace(call);
      const { chat, message } = groupMessage(call);
      const { services, caller, input } = call;
      const senderRank = findMember(services, input.group_id, message.sender_id)?.rank;
      const mayModerate = own.rank <= MODERATOR && own.rank < (senderRank ?? Infinity);
      if (message.sender_id !== caller.userId && !mayModerate)
        throw new Refusal({ message: 'Your role does not allow this' });
      await deleteCopies(services, [chat], message.id);
    },
  },
};
