import type { ReactionCounts, ReactionKey } from '../../server/contracts/chat.ts';

/**
 * What goes over the chat socket: one JSON object a message. Messages, reactions and deletions are
 * stored by a request first; their frame only tells the others, so a lost frame loses no data.
 */

/** Ids come as numbers or as the same numbers in text: compare them with `isSameId`. */
export type Id = number | string;

export type RoomKind = 'user' | 'group' | 'lobby';

/** The addresses of what a message carries besides its text. */
export type FrameMedia = {
  image_url?: string | null;
  audio_url?: string | null;
  video_url?: string | null;
  file_url?: string | null;
  file_name?: string | null;
};

/** What a request has just stored, as the others hear of it. */
export type Announcement =
  | ({
      action: 'new_message_user';
      receiverId: Id;
      message: string;
      message_id?: Id;
    } & FrameMedia)
  | ({
      action: 'new_group_message';
      groupId: Id;
      group_id: Id;
      message: string;
      message_id?: Id;
    } & FrameMedia)
  | {
      action: 'message_reaction';
      receiverId: Id;
      message_id: Id;
      reaction: string;
      counts: ReactionCounts | null;
      my_reaction: ReactionKey | null;
    }
  | { action: 'message_deleted'; receiverId: Id; message_id: Id };

export type SentFrame =
  | { action: 'auth'; token: string }
  | { action: 'ping' }
  | { action: 'pong'; id?: Id }
  | { action: 'join'; type: RoomKind; id: Id }
  | { action: 'join'; type: 'call'; room: string; peer_id: Id }
  | { action: 'leave'; type: 'user' | 'group'; id: Id }
  | { action: 'leave'; type: 'call'; room: string }
  | { action: 'typing'; type: 'user' | 'group'; id: Id }
  | (Announcement & { senderId: Id; sender_id: Id; sent_at: string })
  | { action: 'sdp_offer' | 'sdp_answer'; room: string; sdp: unknown }
  | { action: 'ice_candidate'; room: string; candidate: unknown }
  | { action: 'call_accepted'; room: string; peer_id: Id }
  | { action: 'call_declined' | 'call_ended'; room: string };

/** A message between two people. Either spelling of an id may come. */
export type MessageFrame = {
  action: 'new_message' | 'new_message_user';
  message_id?: Id;
  sender_id?: Id;
  senderId?: Id;
  receiver_id?: Id;
  receiverId?: Id;
  message?: string;
  sent_at?: string;
  /** Named by some frames in place of an address; the history has the address then. */
  image_file?: unknown;
  files?: unknown;
  audio_file?: unknown;
  video_file?: unknown;
} & OwnMessage &
  FrameMedia;

/** What the sender's own phones are told besides: the press that sent the message. */
type OwnMessage = { key?: string };

/** Comes as a message, but says that a call's room has closed. */
export type CallNoticeFrame = Sender & {
  action: 'new_message' | 'new_message_user';
  type?: 'call_ended' | 'call_missed';
  call_ended?: boolean;
  room_code?: string;
};

export type GroupMessageFrame = OwnMessage & {
  action: 'new_group_message';
  groupId?: Id;
  message_id?: Id;
  sender_id?: Id;
  message?: string;
  sent_at?: string;
  image_url?: string | null;
  audio_url?: string | null;
  /** The back end adds who the sender is. */
  pseudo_utilisateur?: string | null;
  /** A file name under `/profilePhoto/`. */
  profilePhoto?: string | null;
  sexe_utilisateur?: string | null;
};

/** Who deleted or reacted; nobody when the back end itself erased a message. */
type Sender = { sender_id?: Id; senderId?: Id };

/** The group of the message; none for a conversation between two people. */
type Place = { groupId?: Id };

export type DeletionFrame = Sender &
  Place & {
    action: 'message_deleted';
    message_id?: Id;
    messageId?: Id;
  };

export type ReactionFrame = Sender &
  Place & {
    action: 'message_reaction';
    message_id?: Id;
    messageId?: Id;
    counts?: ReactionCounts | null;
    /** Told to the phones of the one who reacted. */
    my_reaction?: ReactionKey | null;
  };

/** Names the other person in one of these fields, or nobody. */
export type ReceiptFrame = {
  action: 'message_delivered' | 'message_read';
  receiver_id?: Id;
  receiverId?: Id;
  sender_id?: Id;
  senderId?: Id;
  reader_id?: Id;
  from?: Id;
  to?: Id;
};

export type TrollFields = {
  client_effect?: string;
  effect_params?: string;
  title?: string;
  visual?: { path?: string } | null;
  audio_path?: string;
  audio?: string;
};

/** Somebody played a troll effect on the person; read its effect with `trollFields`. */
export type TrollFrame = TrollFields & {
  action?: string;
  type?: string;
  fromUserId?: Id;
  from?: Id;
  receiverId?: Id;
  to?: Id;
  payload?: TrollFields | null;
};

export type CallFrame = {
  action:
    | 'incoming_call'
    | 'call_accepted'
    | 'call_declined'
    | 'call_ended'
    | 'call_busy'
    | 'call_timeout'
    | 'ice_candidate'
    | 'sdp_offer'
    | 'sdp_answer';
  from_id?: Id;
  room?: string;
};

export type ReceivedFrame =
  | { action: 'welcome' | 'authenticated' | 'need_auth' | 'pong' | 'debug' | 'registered_user' }
  | { action: 'ping'; id?: Id }
  /** Asks for a new `auth`, whatever its action is. */
  | { action?: string; error: 'not_authenticated' }
  | { action?: string; reason: 'bad_token' }
  | { action: 'error'; message?: string }
  | MessageFrame
  | CallNoticeFrame
  | GroupMessageFrame
  | DeletionFrame
  | ReactionFrame
  | ReceiptFrame
  | TrollFrame
  | CallFrame
  | { action: 'user_status'; status?: string }
  | { action: 'typing' | 'group_members_changed' };

type Anyone = { userId: Id | null };

/** What `chatWS` tells its listeners. */
export type ChatEvents = {
  connected: Anyone;
  disconnected: { code: number; reason: string };
  error: { error: unknown };
  authenticated: Anyone;
  auth_failed: { message: string };
  new_message: MessageFrame;
  call_room_ended: CallNoticeFrame;
  new_group_message: GroupMessageFrame;
  message_deleted: DeletionFrame;
  message_reaction: ReactionFrame;
  message_delivered: ReceiptFrame;
  message_read: ReceiptFrame;
  troll_inbox_new: TrollFrame;
  typing: object;
  group_members_changed: object;
  user_online: object;
  user_offline: object;
  server_error: { message?: string };
} & Record<CallFrame['action'], CallFrame>;
