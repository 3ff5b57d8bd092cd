import { type CallOptions, needsSuccess, scriptClient } from '../server/client';
import type { ReactionKey } from '../server/contracts/chat.ts';
import type { GroupRole, ModerationReply } from '../server/contracts/groups.ts';
import { audioFile, imageFile } from '../server/mediaFiles';
import { formFields, jsonFields, type NewGroup, pictures } from './api/newGroup';

export type ModerationData = Omit<ModerationReply, 'my_role'> & { myRole: GroupRole };

/** One person can't block another from a group: its refusals are told like any others. */
const groups = scriptClient('/chat/ApiChat.php', ({ body: { blocked: _, ...body }, ...answer }) =>
  needsSuccess({ ...answer, body }),
);

export const GroupsApi = {
  getGroups: async () => (await groups.read('groups')).groups ?? [],

  /** The newest ones, or those before a message; from the oldest to the newest. */
  getGroupMessages: async (group_id: number, limit = 100, before_id?: number) => {
    const page = { group_id, limit, before_id: before_id || undefined };
    return (await groups.read('group_messages', page)).messages ?? [];
  },

  getGroupMembers: async (group_id: number) =>
    (await groups.read('group_members', { group_id })).members ?? [],

  createGroup: (group: NewGroup, options?: CallOptions) => {
    const files = pictures(group);
    return Object.values(files).some(Boolean)
      ? groups.upload('create_group', formFields(group), files, options)
      : groups.write('create_group', jsonFields(group), options);
  },

  sendGroupMessage: (group_id: number, message: string, options?: CallOptions) =>
    groups.write('send_group', { group_id, message }, options),

  sendGroupImageMessage: (group_id: number, uri: string, options?: CallOptions) =>
    groups.upload('send_image_group', { group_id }, { image: imageFile(uri) }, options),

  sendGroupAudioMessage: (group_id: number, uri: string, options?: CallOptions) =>
    groups.upload('send_audio_group', { group_id }, { audio: audioFile(uri) }, options),

  reactToMessage: (group_id: number, message_id: number, reaction: ReactionKey, key?: string) =>
    groups.write('react_group_message', { group_id, message_id, reaction }, { key }),

  getReactions: async (group_id: number, message_ids: number[]) =>
    (await groups.read('get_group_reactions', { group_id, message_ids })).items ?? [],

  deleteGroupMessage: async (group_id: number, message_id: number) => {
    await groups.remove('delete_group_message', { group_id, message_id });
  },

  addMember: async (group_id: number, user_id: number) => {
    await groups.write('add_member', { group_id, user_id });
  },

  leaveGroup: async (group_id: number) => {
    await groups.remove('leave_group', { group_id });
  },

  removeMember: async (group_id: number, user_id: number) => {
    await groups.remove('remove_member', { group_id, user_id });
  },

  getModerationData: async (group_id: number): Promise<ModerationData> => {
    const {
      group,
      my_role: myRole,
      members = [],
      pending = [],
      banned = [],
      counts,
    } = await groups.read('group_moderation_data', { group_id });
    return { group, myRole, members, pending, banned, counts };
  },

  promoteMember: (group_id: number, user_id: number, options?: CallOptions) =>
    groups.write('promote_member', { group_id, user_id }, options),
  demoteMember: (group_id: number, user_id: number, options?: CallOptions) =>
    groups.write('demote_member', { group_id, user_id }, options),

  kickMember: async (group_id: number, user_id: number, options?: CallOptions) => {
    await groups.write('kick_member', { group_id, user_id }, options);
  },
  unbanMember: async (group_id: number, user_id: number, options?: CallOptions) => {
    await groups.write('unban_member', { group_id, user_id }, options);
  },
  unsuspendMember: async (group_id: number, user_id: number, options?: CallOptions) => {
    await groups.write('unsuspend_member', { group_id, user_id }, options);
  },

  banMember: async (group_id: number, user_id: number, reason = '', options?: CallOptions) => {
    await groups.write('ban_member', { group_id, user_id, reason }, options);
  },

  /** Answers how many warnings the member has now. */
  warnMember: (group_id: number, user_id: number, reason = '', options?: CallOptions) =>
    groups.write('warn_member', { group_id, user_id, reason }, options),

  /** `duration` in minutes; answers when it ends. */
  suspendMember: (
    group_id: number,
    user_id: number,
    duration: number,
    reason = '',
    options?: CallOptions,
  ) => groups.write('suspend_member', { group_id, user_id, duration, reason }, options),

  /** By the id of the one who asks to join. */
  approveJoinRequest: async (group_id: number, user_id: number, options?: CallOptions) => {
    await groups.write('approve_join', { group_id, user_id }, options);
  },
  rejectJoinRequest: async (group_id: number, user_id: number, options?: CallOptions) => {
    await groups.write('reject_join', { group_id, user_id }, options);
  },
};
