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

/** How long messages stay before the back end erases them. */
export type Retention = 'off' | '1h' | '24h' | '7d' | '90d';
