import { z } from 'zod';
import type { MessageRetention } from '../../src/server/contracts/retention.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { findPerson } from '../profile/people.ts';
import { chatOfGroup, chatWith } from './chats.ts';
import { setRetention } from './erasing.ts';
import { ADMIN, findMember } from './groups/members.ts';
import { RETENTIONS, type Retention } from './retentionValues.ts';

const target = { type: z.enum(['chat', 'group']), target_id: id };

type Target = { type: 'chat' | 'group'; target_id: number };

/** Every member sees what a group's owner or administrator has chosen. */
function findChat(services: Services, userId: number, { type, target_id }: Target) {
  if (type === 'group') {
    const member = findMember(services, target_id, userId);
    if (!member) throw new Refusal({ error: 'not_a_member' });
    return { chat: chatOfGroup(services, target_id), mayChange: member.rank <= ADMIN };
  }
  if (!findPerson(services, target_id)) throw new Refusal({ error: 'not_found' });
  const peer = chatWith(services, target_id, userId);
  return { chat: chatWith(services, userId, target_id), peer, mayChange: true };
}

const settingOf = ({ store }: Services, chat: number | undefined) =>
  store.get<{ retention: Retention }>('SELECT retention FROM chats WHERE id = :chat', {
    chat: chat ?? 0,
  })?.retention ?? 'off';

const list = ({ store }: Services, userId: number) => ({
  chats: store.all<{ target_id: number; setting: Retention; peer_setting: Retention }>(
    `SELECT mine.contact_id AS target_id, mine.retention AS setting,
       coalesce(theirs.retention, 'off') AS peer_setting
     FROM chats AS mine
     LEFT JOIN chats AS theirs
       ON theirs.owner_id = mine.contact_id AND theirs.contact_id = mine.owner_id
     WHERE mine.owner_id = :userId`,
    { userId },
  ),
  groups: store.all<{ group_id: number; setting: Retention }>(
    `SELECT group_id, retention AS setting FROM group_members JOIN chats USING (group_id)
     WHERE user_id = :userId`,
    { userId },
  ),
});

/** How long messages stay. In a conversation it concerns one's own copy, in a group everybody's. */
export const ephemeral_settings: Answers<MessageRetention> = {
  GET: {
    input: { type: z.enum(['list', 'chat', 'group']), target_id: id.optional() },
    run: ({ input, caller, services }) => {
      const { type, target_id = 0 } = input;
      if (type === 'list') return list(services, caller.userId);
      const { chat, peer } = findChat(services, caller.userId, { type, target_id });
      const peer_setting = settingOf(services, peer);
      return { setting: settingOf(services, chat), peer_setting };
    },
  },

  POST: {
    input: { ...target, setting: z.enum(RETENTIONS) },
    run: ({ input, caller, services }) => {
      const { chat, mayChange } = findChat(services, caller.userId, input);
      if (!mayChange) throw new Refusal({ error: 'admin_only' });
      setRetention(services, chat, input.setting);
      return { setting: input.setting };
    },
  },
};
