import type { Nothing } from '../contract.ts';
import type { MessageMedia, ReactionKey, ReactionResult, Reactions } from './chat.ts';
import type { CircleId } from './contacts.ts';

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
  /** Empty for a photo or voice message, too. */
  last_message: string;
  last_message_media?: 'image' | 'audio';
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
    /** The press that sent it, told to its own sender alone. */
    key?: string;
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

type InGroup = { group_id: number };
type OneMember = InGroup & { user_id: number };

/** A number, since it comes in a form too. */
type Flag = 0 | 1;

/** Older servers know some fields by another name, so those go under both. */
export type SentGroup = {
  name: string;
  group_name?: string;
  description: string;
  group_visibility?: 'private' | 'public';
  visibility?: 'private' | 'public';
  is_private: Flag;
  group_language: string;
  creator_language?: string;
  public_visibility: string;
  collection_group: string;
  collection_option: string;
  member_role?: 'member';
  type_cercle_id: CircleId | 0;
  group_type_id?: CircleId | 0;
  member_ids: number[];
  group_theme_enabled: Flag;
  group_theme_primary?: string;
  group_theme_secondary?: string;
  group_theme_blur?: number;
};

export type Groups = {
  groups: { send: Nothing; reply: { groups: GroupRecord[] } };
  /** The newest ones, or those before a message; from the oldest to the newest. */
  group_messages: {
    send: InGroup & { limit?: number; before_id?: number };
    reply: { messages: GroupMessage[] };
  };
  group_members: { send: InGroup; reply: { members: GroupMember[] } };
  create_group: {
    send: SentGroup;
    files: 'group_photo' | 'group_theme_bg';
    reply: { group_id: number; name: string; member_count: number };
  };
  send_group: { send: InGroup & { message: string }; reply: { message_id: number } };
  send_image_group: {
    send: InGroup;
    files: 'image';
    reply: { message_id: number; image_url: string };
  };
  send_audio_group: {
    send: InGroup;
    files: 'audio';
    reply: { message_id: number; audio_url: string };
  };
  react_group_message: {
    send: InGroup & { message_id: number; reaction: ReactionKey };
    reply: ReactionResult;
  };
  get_group_reactions: {
    send: InGroup & { message_ids: number[] };
    reply: { items: ReactionResult[] };
  };
  delete_group_message: { send: InGroup & { message_id: number }; reply: Nothing };
  add_member: { send: OneMember; reply: Nothing };
  leave_group: { send: InGroup; reply: Nothing };
  remove_member: { send: OneMember; reply: Nothing };
};

export type GroupModeration = {
  group_moderation_data: { send: InGroup; reply: ModerationReply };
  promote_member: { send: OneMember; reply: { new_role: GroupRole } };
  demote_member: { send: OneMember; reply: { new_role: GroupRole } };
  kick_member: { send: OneMember; reply: Nothing };
  ban_member: { send: OneMember & { reason: string }; reply: Nothing };
  unban_member: { send: OneMember; reply: Nothing };
  /** Answers how many warnings the member has now. */
  warn_member: { send: OneMember & { reason: string }; reply: { warn_count: number } };
  /** `duration` in minutes; answers when it ends. */
  suspend_member: {
    send: OneMember & { duration: number; reason: string };
    reply: { until_at: string };
  };
  unsuspend_member: { send: OneMember; reply: Nothing };
  /** By the id of the one who asks to join. */
  approve_join: { send: OneMember; reply: Nothing };
  reject_join: { send: OneMember; reply: Nothing };
};
