export type ReactionKey = 'like' | 'love' | 'laugh' | 'wow' | 'sad' | 'angry' | 'up' | 'down';

/** How many people chose each reaction. */
export type ReactionCounts = Partial<Record<ReactionKey, number>>;

export type ReactionResult = {
  message_id: number;
  my_reaction: ReactionKey | null;
  counts: ReactionCounts;
};

/** A message between two people. Lists of them are ordered from the oldest to the newest. */
export type DirectMessage = {
  id: number;
  sender: number;
  receiver: number;
  /** Empty for a photo, a recording, a video or a file. */
  message: string;
  /** ISO 8601 */
  date: string;
  is_mine: boolean;
  is_delivered: boolean;
  is_read: boolean;
  /** The message that this one answers. */
  reply_to?: number | null;
  sender_name?: string;
  /** A file name under `/profilePhoto/`. */
  sender_photo?: string | null;
  sender_photo_url?: string | null;
  image_url?: string | null;
  file_url?: string | null;
  file_name?: string | null;
  audio_url?: string | null;
  video_url?: string | null;
  reactions?: ReactionCounts;
  my_reaction?: ReactionKey | null;
};

export type ConversationSummary = {
  contact_id: number;
  contact_name: string;
  contact_photo_url?: string | null;
};

/** Who loses a deleted message: only the one who deletes it, or both. */
export type DeletionScope = 'me' | 'both';

export type DeletedMessage = {
  message_id: number;
  option: DeletionScope;
  /** Whom to tell when both lose the message; 0 when there is nobody. */
  other_user_id: number;
};

/** Exactly these numbers: the settings panel takes anything but 1 for off. */
export type Switch = 0 | 1;

export type SoundChoice = {
  /** The sound's file name. */
  name: string;
  label?: string;
  url: string;
};

export type ChatSettings = {
  /** Whether sent and received messages are heard. */
  option_notification_sound: Switch;
  option_call_sound: Switch;
  option_troll_effects: Switch;
  /** File names of sounds. */
  sound_received: string;
  sound_sent: string;
  sound_call: string;
  notification_sounds: SoundChoice[];
  call_sounds: SoundChoice[];
};
