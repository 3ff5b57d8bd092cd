import type { GroupRole } from '../../../src/server/contracts/groups.ts';
import { type Call, id, Refusal } from '../../core/script.ts';
import type { Services } from '../../core/services.ts';
import type { Session } from '../../core/sessions.ts';
import { chatOfGroup } from '../chats.ts';

const ROLES: readonly GroupRole[] = ['owner', 'admin', 'moderator', 'member'];

export const OWNER = 0;
export const ADMIN = 1;
export const MODERATOR = 2;
export const MEMBER = 3;

export const roleOf = (rank: number) => ROLES[rank] ?? 'member';

type Member = {
  user_id: number;
  rank: number;
  read_up_to: number;
  warnings: number;
  suspended_until: number;
};

export const findMember = ({ store }: Services, groupId: number, userId: number) =>
  store.get<Member>('SELECT * FROM group_members WHERE group_id = :groupId AND user_id = :userId', {
    groupId,
    userId,
  });

export const about = { group_id: id, user_id: id };

type GroupCall = Call<{ group_id: number }, Session>;

/** The caller's place in the group; nobody else learns or does anything there. */
export function ownPlace({ input, caller, services }: GroupCall, lowest = MEMBER): Member {
  const member = findMember(services, input.group_id, caller.userId);
  if (!member) throw new Refusal({ message: 'You are not in this group' });
  if (member.rank > lowest) throw new Refusal({ message: 'Your role does not allow this' });
  return member;
}

/** A member of a lower rank than the caller's own: nobody acts on their equals. */
export function lowerMember(call: Call<{ group_id: number; user_id: number }, Session>): Member {
  const own = ownPlace(call, MODERATOR);
  const target = findMember(call.services, call.input.group_id, call.input.user_id);
  if (!target) throw new Refusal({ message: 'This person is not in the group' });
  if (target.rank <= own.rank) throw new Refusal({ message: 'Your role does not allow this' });
  return target;
}

/** New members find the group's messages, but none of them counts as unread. */
export function addMember(services: Services, groupId: number, userId: number, rank = MEMBER) {
  const { store, now } = services;
  store.transaction(() => {
    store.run(
      `INSERT INTO group_members (group_id, user_id, rank, joined_at, read_up_to)
       VALUES (:groupId, :userId, :rank, :now,
         coalesce((SELECT max(message_id) FROM copies WHERE chat_id = :chat), 0))
       ON CONFLICT DO NOTHING`,
      { groupId, userId, rank, now: now(), chat: chatOfGroup(services, groupId) },
    );
    store.run('DELETE FROM group_join_requests WHERE group_id = :groupId AND user_id = :userId', {
      groupId,
      userId,
    });
  });
}

export function removeMember({ store }: Services, groupId: number, userId: number) {
  store.run('DELETE FROM group_members WHERE group_id = :groupId AND user_id = :userId', {
    groupId,
    userId,
  });
}
