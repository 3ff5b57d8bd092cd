import type { MessageMedia, SentMessage } from '../../server/contracts/chat';
import { ChatApi } from '../ChatApi';
import { announce } from '../socket/announcements';
import { chatWS } from '../socket/chatWS';
import type { ChatEvents, Id } from '../socket/frames';
import { isReceiptOf, isSameId } from '../socket/readFrame';
import type { LiveEvent, Outgoing, Sending, ThreadSource } from '../thread/source';
import { type Contact, frameMessage } from './frameMessage';

type Hear = { [Name in keyof ChatEvents]?: (frame: ChatEvents[Name]) => LiveEvent | undefined };

const mediaOf = ({ image_url, video_url, audio_url, file_url, file_name }: MessageMedia) =>
  ({
    ...(image_url && { image_url }),
    ...(video_url && { video_url }),
    ...(audio_url && { audio_url }),
    ...(file_url && { file_url, file_name }),
  }) satisfies MessageMedia;

function store(
  receiver: number,
  message: Outgoing,
  sending: Sending,
): Promise<SentMessage & MessageMedia> {
  switch (message.kind) {
    case 'text':
      return ChatApi.sendMessage(receiver, message.text, undefined, sending);
    case 'image':
      return ChatApi.sendImageMessage(receiver, message.uri, sending);
    case 'video':
      return ChatApi.sendVideoMessage(receiver, message.uri, message.name, sending);
    case 'file':
      return ChatApi.sendFileMessage(receiver, message.uri, message.name, message.type, sending);
    case 'audio':
      return ChatApi.sendAudioMessage(receiver, message.uri, sending);
  }
}

/** What frames mean for the conversation with a contact; nothing for those about anybody else. */
function meaningsFor(readContact: () => Contact): Hear {
  const isSender = (frame: { sender_id?: Id; senderId?: Id }, person: Id | null) =>
    isSameId(frame.sender_id ?? frame.senderId, person);
  const isMine = (frame: { sender_id?: Id; senderId?: Id }) =>
    isSender(frame, chatWS.getCurrentUserId());
  /** Frames about a message may leave out who acts; ids are enough where no group is named. */
  const isFromHere = (frame: { sender_id?: Id; senderId?: Id; groupId?: Id }) =>
    frame.groupId == null &&
    ((frame.sender_id ?? frame.senderId) == null ||
      isSender(frame, readContact().id) ||
      isMine(frame));
  const messageId = (frame: { message_id?: Id; messageId?: Id }) =>
    Number(frame.message_id ?? frame.messageId) || undefined;

  return {
    new_message: (frame) => {
      const contact = readContact();
      const isSentHere =
        isMine(frame) && isSameId(frame.receiver_id ?? frame.receiverId, contact.id);
      if (!isSentHere && !isSender(frame, contact.id)) return undefined;
      const message = frameMessage(frame, contact, new Date().toISOString());
      return message ? { type: 'added', message } : { type: 'missed' };
    },
    message_deleted: (frame) => {
      const id = messageId(frame);
      return id && isFromHere(frame) ? { type: 'deleted', id } : undefined;
    },
    message_reaction: (frame) => {
      const id = messageId(frame);
      const { counts, my_reaction: mine } = frame;
      if (!id || !counts || !isFromHere(frame)) return undefined;
      return { type: 'reacted', id, counts, ...(isMine(frame) && mine !== undefined && { mine }) };
    },
    message_delivered: (frame) =>
      isReceiptOf(frame, readContact().id) ? { type: 'receipt', isRead: false } : undefined,
    message_read: (frame) =>
      isReceiptOf(frame, readContact().id) ? { type: 'receipt', isRead: true } : undefined,
    call_room_ended: (frame) =>
      isFromHere(frame) ? { type: 'callEnded', room: frame.room_code ?? '' } : undefined,
  };
}

/** The talk between two people. Links may name the contact later, so they are read at each use. */
export function directSource(contactId: number, readContact: () => Contact): ThreadSource {
  return {
    name: `user:${contactId}`,
    offers: ['image', 'file', 'video', 'audio', 'troll'],
    follows: 'always',
    hasReceipts: true,
    hasSounds: true,
    hasNames: false,
    readPage: (before) => ChatApi.getMessages(contactId, undefined, before),
    markRead: () => ChatApi.markMessagesRead(contactId),

    post: async (message, sending) => {
      const answer = await store(contactId, message, sending);
      const text = message.kind === 'text' ? message.text : '';
      const id = answer.message_id;
      const media = mediaOf(answer);
      announce(() => chatWS.sendDirectMessage(contactId, text, id, media));
      return { id: Number(id), media };
    },

    react: async (id, reaction, key) => {
      const result = await ChatApi.reactToMessage(id, reaction, key);
      const { counts, my_reaction } = result;
      announce(() =>
        chatWS.reactDirectMessage(contactId, id, my_reaction ?? reaction, counts, my_reaction),
      );
      return result;
    },

    remove: async (id, scope) => {
      const { option, other_user_id } = await ChatApi.deleteMessage(id, scope);
      // The back end decides whether both lose it: the contact's own messages stay with them.
      if (option === 'both')
        announce(() => chatWS.deleteDirectMessage(other_user_id || contactId, id));
    },

    listen: (tell) => {
      const stops = Object.entries(meaningsFor(readContact)).map(([name, read]) =>
        chatWS.on(name as keyof ChatEvents, (frame) => {
          const event = (read as (frame: unknown) => LiveEvent | undefined)(frame);
          if (event) tell(event);
        }),
      );
      return () => {
        for (const stop of stops) stop();
      };
    },
  };
}
