import { type CallOptions, scriptClient } from '../server/client';
import type { ChatSettings, DeletionScope, ReactionKey } from '../server/contracts/chat.ts';
import { audioFile, documentFile, imageFile, videoFile } from '../server/mediaFiles';

export type DeletedMessage = {
  message_id: number;
  option: DeletionScope;
  /** Whom to tell when both lose the message; 0 when there is nobody. */
  other_user_id: number;
};

const chat = scriptClient('/chat/ApiChat.php');

export const ChatApi = {
  /** The newest ones, or those before a message; from the oldest to the newest. */
  getMessages: async (user_id: number, limit = 100, before_id?: number) => {
    const page = { user_id, limit, before_id: before_id || undefined };
    return (await chat.read('messages', page)).messages ?? [];
  },

  sendMessage: (receiver_id: number, message: string, reply_to?: number, options?: CallOptions) =>
    chat.write('send', { receiver_id, message, reply_to }, options),

  sendAudioMessage: (receiver_id: number, uri: string, options?: CallOptions) =>
    chat.upload('send_audio', { receiver_id }, { audio: audioFile(uri) }, options),

  sendImageMessage: (receiver_id: number, uri: string, options?: CallOptions) =>
    chat.upload('send_image', { receiver_id }, { image: imageFile(uri) }, options),

  sendVideoMessage: (receiver_id: number, uri: string, name?: string, options?: CallOptions) =>
    chat.upload('send_video', { receiver_id }, { video: videoFile(uri, name) }, options),

  sendFileMessage: (
    receiver_id: number,
    uri: string,
    name?: string,
    type?: string,
    options?: CallOptions,
  ) => chat.upload('send_file', { receiver_id }, { file: documentFile(uri, name, type) }, options),

  /** Answers how many messages were unread. */
  markMessagesRead: async (user_id: number) =>
    (await chat.write('mark_read', { user_id }, { fields: 'address' })).updated ?? 0,

  deleteMessage: async (id: number, scope: DeletionScope): Promise<DeletedMessage> => {
    const {
      message_id = id,
      option = scope,
      other_user_id = 0,
    } = await chat.write(
      'delete_message',
      { message_id: id, option: scope },
      { fields: 'address' },
    );
    return { message_id, option, other_user_id };
  },

  getConversations: async () => (await chat.read('conversations')).conversations ?? [],

  /** Nothing when none are stored: the defaults hold. */
  getChatSettings: async (): Promise<ChatSettings | undefined> =>
    (await chat.read('chat_settings')).settings,

  /** Takes the whole record; answers it as the server stored it. */
  updateChatSettings: async (settings: ChatSettings) =>
    (await chat.write('chat_settings', settings)).settings,

  reactToMessage: (message_id: number, reaction: ReactionKey, key?: string) =>
    chat.write('react_message', { message_id, reaction }, { key }),

  getReactions: async (message_ids: number[]) =>
    (await chat.read('get_reactions', { message_ids })).items ?? [],
};
