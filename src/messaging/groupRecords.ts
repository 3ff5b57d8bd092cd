import type { MessageMedia, Reactions } from './chatRecords.ts';

/** Highest rank first. */
export type GroupRole = 'owner' | 'admin' | 'moderator' | 'member';

export type GroupRecord = {
  id: number;
  name: string;
  /** Empty when the group has none. */
  group_photo_url: string;
  my_role: GroupRole;
  is_owner: boolean;
  member_count: number;
  /** The circle of a private group, by the server's name for it. */
  type_cercle: string;
  last_message: string;
  last_message_date: string;
  unread_count: number;
  is_private: boolean;
  theme_enabled: boolean;
  theme_primary: string;
  theme_secondary: string;
  theme_blur: number;
  theme_background: string | null;
};

export type GroupMessage = Pick<MessageMedia, 'image_url' | 'audio_url'> &
  Reactions & {
    id: number;
    group_id: number;
    sender_id: number;
    message: string;
    /** ISO 8601 */
    sent_at: string;
    is_mine: boolean;
    sender_name: string;
    sender_photo: string;
    sender_photo_url: string;
    sender_gender: string;
  };

type GroupPerson = { pseudo_utilisateur: string; profile_photo_url: string };

export type GroupMember = GroupPerson & {
  id_utilisateur: number;
  is_owner: boolean;
  role: GroupRole;
  is_online: boolean;
};

export type ModerationMember = GroupPerson & {
  id_utilisateur: number;
  role: GroupRole;
  warn_count: number;
  is_suspended: boolean;
  suspended_until: string;
};

export type ModerationJoinRequest = GroupPerson & {
  id: number;
  user_id: number;
  requested_at: string;
};

export type ModerationBan = GroupPerson & {
  id: number;
  user_id: number;
  reason: string;
  banned_at: string;
  banned_by_name: string;
};

export type ModerationReply = {
  group: { id: number; name: string };
  my_role: GroupRole;
  members: ModerationMember[];
  pending: ModerationJoinRequest[];
  banned: ModerationBan[];
  counts: { members: number; pending: number; banned: number };
};
