import type { GroupMessage } from '../../../src/messaging/groupRecords.ts';
import { type Call, forUser, id, Refusal, type Script } from '../../core/script.ts';
import type { Session } from '../../core/sessions.ts';
import { photoUrl } from '../../profile/people.ts';
import { chatOfGroup, hasCopy } from '../chats.ts';
import { deleteCopies } from '../erasing.ts';
import { messageIds, page, text } from '../fields.ts';
import { keepMedia } from '../media.ts';
import { addMessage, findMessage, mediaOf, type NewMessage, readPage } from '../messages.ts';
import { NO_REACTIONS, react, reactionItems, reactionKey, reactionsTo } from '../reactions.ts';
import { findMember, MODERATOR, ownPlace } from './members.ts';

type GroupCall = Call<{ group_id: number }, Session>;

function send(call: GroupCall, message: Omit<NewMessage, 'sender_id'>) {
  const { services, caller, input } = call;
  const chat = chatOfGroup(services, input.group_id);
  const message_id = addMessage(services, [chat], { ...message, sender_id: caller.userId });
  return { success: true, message_id };
}

function checkMayWrite(call: GroupCall) {
  if (ownPlace(call).suspended_until > call.services.now())
    throw new Refusal({ message: 'You are suspended in this group' });
}

const sendMedia = (kind: 'image' | 'audio') =>
  forUser({ group_id: id }, async (call) => {
    checkMayWrite(call);
    const media = await keepMedia(call.services, kind, call.files[kind]);
    return { ...send(call, { media }), [`${kind}_url`]: `${call.origin}${media.path}` };
  });

function groupMessage(call: Call<{ group_id: number; message_id: number }, Session>) {
  const { services, input } = call;
  const chat = chatOfGroup(services, input.group_id);
  const message = findMessage(services, input.message_id);
  if (!message || !hasCopy(services, chat, message.id))
    throw new Refusal({ message: 'This message is gone' });
  return { chat, message };
}

export const groupMessages: Script = {
  // No other request tells that a member has read the group, so reading it here does.
  group_messages: forUser({ group_id: id, ...page }, (call) => {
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
        ...(reactions.get(row.id) ?? NO_REACTIONS),
      }),
    );
    return { success: true, messages };
  }),

  send_group: forUser({ group_id: id, message: text }, (call) => {
    checkMayWrite(call);
    return send(call, { text: call.input.message });
  }),

  send_image_group: sendMedia('image'),
  send_audio_group: sendMedia('audio'),

  react_group_message: forUser({ group_id: id, message_id: id, reaction: reactionKey }, (call) => {
    checkMayWrite(call);
    const { message } = groupMessage(call);
    const { services, caller, input } = call;
    return { success: true, ...react(services, message.id, caller.userId, input.reaction) };
  }),

  get_group_reactions: forUser({ group_id: id, message_ids: messageIds }, (call) => {
    ownPlace(call);
    const { services, caller, input } = call;
    const inGroup = services.store.all<{ id: number }>(
      `SELECT message_id AS id FROM copies
       WHERE message_id IN (SELECT value FROM json_each(:ids)) AND chat_id = :chat`,
      { ids: JSON.stringify(input.message_ids), chat: chatOfGroup(services, input.group_id) },
    );
    return { success: true, items: reactionItems(services, inGroup, caller.userId) };
  }),

  delete_group_message: forUser({ group_id: id, message_id: id }, async (call) => {
    const own = ownPlace(call);
    const { chat, message } = groupMessage(call);
    const { services, caller, input } = call;
    const senderRank = findMember(services, input.group_id, message.sender_id)?.rank;
    const mayModerate = own.rank <= MODERATOR && own.rank < (senderRank ?? Infinity);
    if (message.sender_id !== caller.userId && !mayModerate)
      throw new Refusal({ message: 'Your role does not allow this' });
    await deleteCopies(services, [chat], message.id);
  }),
};
