import type { Nothing } from '../contract.ts';

export type ReactionKey = 'like' | 'love' | 'laugh' | 'wow' | 'sad' | 'angry' | 'up' | 'down';

/** How many people chose each reaction. */
export type ReactionCounts = Partial<Record<ReactionKey, number>>;

export type Reactions = { reactions: ReactionCounts; my_reaction: ReactionKey | null };

export type ReactionResult = {
  message_id: number;
  my_reaction: ReactionKey | null;
  counts: ReactionCounts;
};

/** What a message carries beside or instead of its text: one of these, or nothing. */
export type MessageMedia = {
  image_url?: string;
  audio_url?: string;
  video_url?: string;
  file_url?: string;
  file_name?: string;
};

export type DirectMessage = MessageMedia &
  Reactions & {
    id: number;
    sender: number;
    receiver: number;
    /** Empty for a photo, voice message, video or file. */
    message: string;
    /** ISO 8601 */
    date: string;
    is_mine: boolean;
    is_delivered: boolean;
    is_read: boolean;
    reply_to: number | null;
    /** The press that sent it, told to its own sender alone. */
    key?: string;
    sender_name: string;
    sender_photo: string;
    sender_photo_url: string;
  };

export type ConversationSummary = {
  contact_id: number;
  contact_name: string;
  contact_photo_url: string;
};

export type ChatSound = { name: string; label: string; url: string };

export type ChatSettings = {
  option_notification_sound: number;
  option_call_sound: number;
  option_troll_effects: number;
  /** File names under /audio/message/. */
  sound_received: string;
  sound_sent: string;
  sound_call: string;
  notification_sounds: ChatSound[];
  call_sounds: ChatSound[];
};

/** Who loses a deleted message: only the one who deletes it, or both. */
export type DeletionScope = 'me' | 'both';

export type SentMessage = { message_id: number; msgid?: number | string };

type To = { receiver_id: number };

type Sent<Media extends keyof MessageMedia> = SentMessage & Required<Pick<MessageMedia, Media>>;

/** The switches and the names of the sounds; the sounds themselves only come back. */
type ChosenSettings = Omit<ChatSettings, 'notification_sounds' | 'call_sounds'>;

/** One-to-one conversations, and what a person has set for all of them. */
export type Chat = {
  /** The newest ones, or those before a message; from the oldest to the newest. */
  messages: {
    send: { user_id: number; limit?: number; before_id?: number };
    reply: { messages: DirectMessage[] };
  };
  send: { send: To & { message: string; reply_to?: number }; reply: SentMessage };
  send_audio: { send: To; files: 'audio'; reply: Sent<'audio_url'> };
  send_image: { send: To; files: 'image'; reply: Sent<'image_url'> };
  send_video: { send: To; files: 'video'; reply: Sent<'video_url'> };
  send_file: { send: To; files: 'file'; reply: Sent<'file_url' | 'file_name'> };
  mark_read: { send: { user_id: number }; reply: { updated: number } };
  delete_message: {
    send: { message_id: number; option: DeletionScope };
    /** Whom to tell when both lose the message. */
    reply: { message_id: number; option: DeletionScope; other_user_id?: number };
  };
  conversations: { send: Nothing; reply: { conversations: ConversationSummary[] } };
  react_message: { send: { message_id: number; reaction: ReactionKey }; reply: ReactionResult };
  get_reactions: { send: { message_ids: number[] }; reply: { items: ReactionResult[] } };
  'GET chat_settings': { send: Nothing; reply: { settings: ChatSettings } };
  'POST chat_settings': { send: Partial<ChosenSettings>; reply: { settings: ChatSettings } };
};

export type SocketTokens = {
  GET: {
    send: Nothing;
    reply: {
      /** The socket's address with a query; the app appends "&token=". */
      wsUrl: string;
      /** Good for one connection, or for one `auth` frame. */
      token: string;
      /** The signed-in person. */
      uid: number;
    };
  };
};
