import type {
  ChatSettings,
  ConversationSummary,
  DirectMessage,
  MessageMedia,
  ReactionKey,
  ReactionResult,
} from '../chatRecords';
import { ApiError, type OnProgress, scriptClient } from './client';
import { audioFile, documentFile, imageFile, videoFile } from './mediaFiles';

/** Who loses a deleted message: only the one who deletes it, or both. */
export type DeletionScope = 'me' | 'both';

export type DeletedMessage = {
  message_id: number;
  option: DeletionScope;
  /** Whom to tell when both lose the message; 0 when there is nobody. */
  other_user_id: number;
};

export type SentMessage = { message_id: number; msgid?: number | string };

type Sent<Media extends keyof MessageMedia> = SentMessage & Required<Pick<MessageMedia, Media>>;

const SCRIPT = '/chat/ApiChat.php';

const chat = scriptClient(SCRIPT);

/** A receiver may have blocked the sender; the conversation says so in a dialog of its own. */
const sending = scriptClient(SCRIPT, ({ success, message, blocked }) => {
  if (!success) throw new ApiError(message ?? '', !!blocked);
});

export const ChatApi = {
  /** The newest ones, or those before a message; from the oldest to the newest. */
  getMessages: async (user_id: number, limit = 100, before_id?: number) => {
    const query = { user_id, limit, before_id: before_id || undefined };
    return (await chat.read<{ messages?: DirectMessage[] }>('messages', query)).messages ?? [];
  },

  sendMessage: (receiver_id: number, message: string, reply_to?: number) =>
    sending.write<SentMessage>('send', { receiver_id, message, reply_to }),

  sendAudioMessage: (receiver_id: number, uri: string, onProgress?: OnProgress) =>
    sending.upload<Sent<'audio_url'>>(
      'send_audio',
      { receiver_id },
      { audio: audioFile(uri) },
      onProgress,
    ),

  sendImageMessage: (receiver_id: number, uri: string, onProgress?: OnProgress) =>
    sending.upload<Sent<'image_url'>>(
      'send_image',
      { receiver_id },
      { image: imageFile(uri) },
      onProgress,
    ),

  sendVideoMessage: (receiver_id: number, uri: string, name?: string, onProgress?: OnProgress) =>
    sending.upload<Sent<'video_url'>>(
      'send_video',
      { receiver_id },
      { video: videoFile(uri, name) },
      onProgress,
    ),

  sendFileMessage: (
    receiver_id: number,
    uri: string,
    name?: string,
    type?: string,
    onProgress?: OnProgress,
  ) =>
    sending.upload<Sent<'file_url' | 'file_name'>>(
      'send_file',
      { receiver_id },
      { file: documentFile(uri, name, type) },
      onProgress,
    ),

  /** Answers how many messages were unread. */
  markMessagesRead: async (user_id: number) =>
    (await chat.write<{ updated?: number }>('mark_read', {}, { user_id })).updated ?? 0,

  deleteMessage: async (id: number, scope: DeletionScope): Promise<DeletedMessage> => {
    const query = { message_id: id, option: scope };
    const {
      message_id = id,
      option = scope,
      other_user_id = 0,
    } = await chat.write<Partial<DeletedMessage>>('delete_message', {}, query);
    return { message_id, option, other_user_id };
  },

  getConversations: async () =>
    (await chat.read<{ conversations?: ConversationSummary[] }>('conversations')).conversations ??
    [],

  /** Nothing when none are stored: the defaults hold. */
  getChatSettings: async () =>
    (await chat.read<{ settings?: ChatSettings }>('chat_settings')).settings,

  /** Takes the whole record; answers it as the server stored it. */
  updateChatSettings: async (settings: ChatSettings) =>
    (await chat.write<{ settings: ChatSettings }>('chat_settings', settings)).settings,

  reactToMessage: (message_id: number, reaction: ReactionKey) =>
    chat.write<ReactionResult>('react_message', { message_id, reaction }),

  getReactions: async (ids: number[]) =>
    (await chat.read<{ items?: ReactionResult[] }>('get_reactions', { message_ids: ids.join() }))
      .items ?? [],
};
