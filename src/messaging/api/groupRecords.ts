import type { ReactionCounts, ReactionKey } from './chatRecords.ts';

/** From the highest to the lowest. */
export type GroupRole = 'owner' | 'admin' | 'moderator' | 'member';

/** A group that the person belongs to. */
export type GroupRecord = {
  id: number;
  name: string;
  group_photo_url?: string | null;
  my_role: GroupRole;
  is_owner: boolean;
  member_count: number;
  /** The circle of a private group. */
  type_cercle?: string | null;
  last_message?: string | null;
  last_message_date?: string | null;
  unread_count: number;
  /** Exactly false for a public group. */
  is_private: boolean;
  theme_enabled?: boolean | number;
  /** "#" and six hexadecimal digits. */
  theme_primary?: string | null;
  theme_secondary?: string | null;
  /** How much the background picture is blurred. */
  theme_blur?: number;
  theme_background?: string | null;
};

/** Lists of them are ordered from the oldest to the newest. */
export type GroupMessage = {
  id: number;
  group_id: number;
  sender_id: number;
  /** Empty for a photo or a recording; an invitation to a group call has a form of its own. */
  message: string;
  /** ISO 8601 */
  sent_at: string;
  is_mine: boolean;
  sender_name: string;
  /** A file name under `/profilePhoto/`. */
  sender_photo?: string | null;
  sender_photo_url?: string | null;
  /** "unknown" when nobody knows. */
  sender_gender?: string;
  image_url?: string | null;
  audio_url?: string | null;
  reactions?: ReactionCounts;
  my_reaction?: ReactionKey | null;
};

export type GroupMember = {
  id_utilisateur: number;
  pseudo_utilisateur: string;
  profile_photo_url?: string | null;
  /** Holds over `role`. */
  is_owner: boolean;
  role: GroupRole;
  is_online: boolean;
};

export type ModerationMember = {
  id_utilisateur: number;
  pseudo_utilisateur: string;
  profile_photo_url?: string | null;
  role: GroupRole;
  warn_count: number;
  is_suspended: boolean;
  suspended_until?: string | null;
};

export type ModerationJoinRequest = {
  /** Of the request. */
  id: number;
  /** Of the one who asks to join. */
  user_id: number;
  pseudo_utilisateur: string;
  profile_photo_url?: string | null;
  requested_at: string;
};

export type ModerationBan = {
  /** Of the ban. */
  id: number;
  /** Of the one who is banned. */
  user_id: number;
  pseudo_utilisateur: string;
  profile_photo_url?: string | null;
  reason?: string;
  banned_at: string;
  banned_by_name?: string;
};

export type ModerationCounts = { members: number; pending: number; banned: number };

/** What a group's moderators work with, as the back end answers it. */
export type ModerationReply = {
  group: unknown;
  my_role: GroupRole;
  members: ModerationMember[];
  pending: ModerationJoinRequest[];
  banned: ModerationBan[];
  counts: ModerationCounts;
};

/** The same as the screens hold it. */
export type ModerationData = Omit<ModerationReply, 'my_role'> & { myRole: GroupRole };

export type GroupVisibility = 'private' | 'public';
