import { GroupsApi } from '../../../messaging/GroupsApi';
import {
  announce,
  chatWS,
  type GroupMessageFrame,
  type Id,
  isSameId,
  type LiveEvent,
  type ThreadMessage,
  type ThreadSource,
} from '../../../messaging/groupTalk';
import type { GroupMessage } from '../../../server/contracts/groups';

const fromHistory = ({ sender_id, sent_at, ...message }: GroupMessage): ThreadMessage => ({
  ...message,
  sender: sender_id,
  date: sent_at,
  is_delivered: false,
  is_read: false,
});

/** Nothing when only the history has all of it. */
function fromFrame(frame: GroupMessageFrame, unknown: string): ThreadMessage | undefined {
  const id = Number(frame.message_id);
  const { message = '', image_url, audio_url, profilePhoto, key } = frame;
  if (!id || !(message || image_url || audio_url)) return undefined;
  return {
    id,
    message,
    date: frame.sent_at ?? new Date().toISOString(),
    sender: Number(frame.sender_id) || 0,
    is_mine: isSameId(frame.sender_id, chatWS.getCurrentUserId()),
    is_delivered: false,
    is_read: false,
    sender_name: frame.pseudo_utilisateur || unknown,
    sender_photo_url: profilePhoto ? `/profilePhoto/${profilePhoto}` : '',
    reactions: {},
    my_reaction: null,
    ...(key && { key }),
    ...(image_url && { image_url }),
    ...(audio_url && { audio_url }),
  };
}

/** The talk of a group; `unknown` stands for writers without a name. */
export function groupSource(groupId: number, unknown: string): ThreadSource {
  const isFromHere = (frame: { groupId?: Id }) => isSameId(frame.groupId, groupId);
  const messageId = (frame: { message_id?: Id; messageId?: Id }) =>
    Number(frame.message_id ?? frame.messageId) || undefined;

  return {
    name: `group:${groupId}`,
    offers: ['image'],
    follows: 'atEnd',
    hasReceipts: false,
    hasSounds: false,
    hasNames: true,
    readPage: async (before) =>
      (await GroupsApi.getGroupMessages(groupId, undefined, before)).map(fromHistory),
    // A group has no other way to say that it was read than to be read.
    markRead: () => GroupsApi.getGroupMessages(groupId, 1),

    post: async (message, sending) => {
      if (message.kind === 'image') {
        const { message_id, image_url } = await GroupsApi.sendGroupImageMessage(
          groupId,
          message.uri,
          sending,
        );
        announce(() => chatWS.sendGroupMessage(groupId, '', message_id, { image_url }));
        return { id: message_id, media: { image_url } };
      }
      const text = message.kind === 'text' ? message.text : '';
      const { message_id } = await GroupsApi.sendGroupMessage(groupId, text, sending);
      announce(() => chatWS.sendGroupMessage(groupId, text, message_id));
      return { id: message_id, media: {} };
    },

    react: (id, reaction, key) => GroupsApi.reactToMessage(groupId, id, reaction, key),

    listen: (tell) => {
      const tellIf = (event: LiveEvent | false | undefined) => event && tell(event);
      // Holds over lost lines, and for a connection that is still on its way.
      chatWS.joinGroupRoom(groupId);
      const stops = [
        chatWS.on('new_group_message', (frame) => {
          if (!isFromHere(frame)) return;
          const message = fromFrame(frame, unknown);
          tell(message ? { type: 'added', message } : { type: 'missed' });
        }),
        chatWS.on('message_deleted', (frame) => {
          const id = messageId(frame);
          tellIf(isFromHere(frame) && !!id && { type: 'deleted', id });
        }),
        chatWS.on('message_reaction', (frame) => {
          const id = messageId(frame);
          const { counts, my_reaction: mine } = frame;
          if (!isFromHere(frame) || !id || !counts) return;
          tell({ type: 'reacted', id, counts, ...(mine !== undefined && { mine }) });
        }),
      ];
      return () => {
        chatWS.leaveGroupRoom(groupId);
        for (const stop of stops) stop();
      };
    },
  };
}
