import type { LocalFile } from '../../platform/facilities';
import type { ReactionKey, ReactionResult } from '../chatRecords';
import type {
  GroupMember,
  GroupMessage,
  GroupRecord,
  GroupRole,
  ModerationReply,
} from '../groupRecords';
import { type OnProgress, scriptClient } from './client';
import { audioFile, imageFile } from './mediaFiles';
import { formFields, jsonFields, type NewGroup, pictures } from './newGroup';

export type ModerationData = Omit<ModerationReply, 'my_role'> & { myRole: GroupRole };

const groups = scriptClient('/chat/ApiChat.php');

const moderate =
  (action: string) =>
  async (group_id: number, user_id: number): Promise<void> => {
    await groups.write(action, { group_id, user_id });
  };

const changeRole = (action: string) => (group_id: number, user_id: number) =>
  groups.write<{ new_role: GroupRole }>(action, { group_id, user_id });

export const GroupsApi = {
  getGroups: async () => (await groups.read<{ groups?: GroupRecord[] }>('groups')).groups ?? [],

  /** The newest ones, or those before a message; from the oldest to the newest. */
  getGroupMessages: async (group_id: number, limit = 100, before_id?: number) => {
    const query = { group_id, limit, before_id: before_id || undefined };
    const reply = await groups.read<{ messages?: GroupMessage[] }>('group_messages', query);
    return reply.messages ?? [];
  },

  getGroupMembers: async (group_id: number) =>
    (await groups.read<{ members?: GroupMember[] }>('group_members', { group_id })).members ?? [],

  createGroup: (group: NewGroup) => {
    type Created = { group_id: number; name: string; member_count: number };
    const files: Record<string, LocalFile | undefined> = pictures(group);
    return Object.values(files).some(Boolean)
      ? groups.upload<Created>('create_group', formFields(group), files)
      : groups.write<Created>('create_group', jsonFields(group));
  },

  sendGroupMessage: (group_id: number, message: string) =>
    groups.write<{ message_id: number }>('send_group', { group_id, message }),

  sendGroupImageMessage: (group_id: number, uri: string, onProgress?: OnProgress) =>
    groups.upload<{ message_id: number; image_url: string }>(
      'send_image_group',
      { group_id },
      { image: imageFile(uri) },
      onProgress,
    ),

  sendGroupAudioMessage: (group_id: number, uri: string, onProgress?: OnProgress) =>
    groups.upload<{ message_id: number; audio_url: string }>(
      'send_audio_group',
      { group_id },
      { audio: audioFile(uri) },
      onProgress,
    ),

  reactToMessage: (group_id: number, message_id: number, reaction: ReactionKey) =>
    groups.write<ReactionResult>('react_group_message', { group_id, message_id, reaction }),

  getReactions: async (group_id: number, ids: number[]) => {
    const query = { group_id, message_ids: ids.join() };
    const reply = await groups.read<{ items?: ReactionResult[] }>('get_group_reactions', query);
    return reply.items ?? [];
  },

  deleteGroupMessage: async (group_id: number, message_id: number) => {
    await groups.remove({ action: 'delete_group_message', group_id, message_id });
  },

  addMember: moderate('add_member'),

  leaveGroup: async (group_id: number) => {
    await groups.remove({ action: 'leave_group', group_id });
  },

  removeMember: async (group_id: number, user_id: number) => {
    await groups.remove({ action: 'remove_member', group_id, user_id });
  },

  getModerationData: async (group_id: number): Promise<ModerationData> => {
    const {
      group,
      my_role: myRole,
      members = [],
      pending = [],
      banned = [],
      counts,
    } = await groups.read<ModerationReply>('group_moderation_data', { group_id });
    return { group, myRole, members, pending, banned, counts };
  },

  promoteMember: changeRole('promote_member'),
  demoteMember: changeRole('demote_member'),
  kickMember: moderate('kick_member'),
  unbanMember: moderate('unban_member'),
  unsuspendMember: moderate('unsuspend_member'),

  banMember: async (group_id: number, user_id: number, reason = '') => {
    await groups.write('ban_member', { group_id, user_id, reason });
  },

  /** Answers how many warnings the member has now. */
  warnMember: (group_id: number, user_id: number, reason = '') =>
    groups.write<{ warn_count: number }>('warn_member', { group_id, user_id, reason }),

  /** `duration` in minutes; answers when it ends. */
  suspendMember: (group_id: number, user_id: number, duration: number, reason = '') =>
    groups.write<{ until_at: string }>('suspend_member', { group_id, user_id, duration, reason }),

  /** By the id of the one who asks to join. */
  approveJoinRequest: moderate('approve_join'),
  rejectJoinRequest: moderate('reject_join'),
};
