import { z } from 'zod';
import type { GroupModeration, ModerationReply } from '../../../src/server/contracts/groups.ts';
import { type Answers, type Call, id, Refusal } from '../../core/script.ts';
import type { Services } from '../../core/services.ts';
import type { Session } from '../../core/sessions.ts';
import { MINUTE } from '../../core/time.ts';
import { photoUrl } from '../../profile/people.ts';
import {
  ADMIN,
  about,
  addMember,
  lowerMember,
  MEMBER,
  MODERATOR,
  OWNER,
  ownPlace,
  removeMember,
  roleOf,
} from './members.ts';

type AboutMember = Call<{ group_id: number; user_id: number }, Session>;

const reason = z.string().max(500).default('');

/** Shown to people as it stands. */
const momentText = (time: number) =>
  `${new Date(time).toISOString().slice(0, 16).replace('T', ' ')} UTC`;

function change(
  { services, input }: AboutMember,
  column: 'rank' | 'suspended_until',
  value: number,
) {
  services.store.run(
    `UPDATE group_members SET ${column} = :value WHERE group_id = :group_id AND user_id = :user_id`,
    { group_id: input.group_id, user_id: input.user_id, value },
  );
}

/** One step up or down; ownership is never given away like that. */
const moveRank = (step: 1 | -1) => ({
  input: about,
  run: (call: AboutMember) => {
    ownPlace(call, OWNER);
    const rank = lowerMember(call).rank + step;
    if (rank < ADMIN || rank > MEMBER)
      throw new Refusal({ message: 'This member has that role already' });
    change(call, 'rank', rank);
    return { new_role: roleOf(rank) };
  },
});

const joinRequest = (answer: (services: Services, groupId: number, userId: number) => void) => ({
  input: about,
  run: (call: AboutMember) => {
    ownPlace(call, MODERATOR);
    const { input, services } = call;
    const { changes } = services.store.run(
      'DELETE FROM group_join_requests WHERE group_id = :group_id AND user_id = :user_id',
      input,
    );
    if (!changes) throw new Refusal({ message: 'This request is no longer open' });
    answer(services, input.group_id, input.user_id);
  },
});

type Row = { id: number; user_id: number; pseudo: string; photo: string };

function readModeration(call: Call<{ group_id: number }, Session>): ModerationReply {
  const own = ownPlace(call, MODERATOR);
  const { services, origin, input } = call;
  const group = { group: input.group_id };
  const rows = <Extra>(sql: string) => services.store.all<Row & Extra>(sql, group);
  const person = ({ pseudo, photo }: Row) => ({
    pseudo_utilisateur: pseudo,
    profile_photo_url: photoUrl(origin, photo),
  });

  const members = rows<{ rank: number; warnings: number; suspended_until: number }>(
    `SELECT group_members.*, pseudo, photo FROM group_members
     JOIN users ON users.id = user_id WHERE group_id = :group ORDER BY rank, pseudo`,
  ).map((row) => {
    const is_suspended = row.suspended_until > services.now();
    return {
      id_utilisateur: row.user_id,
      ...person(row),
      role: roleOf(row.rank),
      warn_count: row.warnings,
      is_suspended,
      suspended_until: is_suspended ? momentText(row.suspended_until) : '',
    };
  });
  const pending = rows<{ requested_at: number }>(
    `SELECT group_join_requests.*, pseudo, photo FROM group_join_requests
     JOIN users ON users.id = user_id WHERE group_id = :group ORDER BY requested_at`,
  ).map((row) => ({
    id: row.id,
    user_id: row.user_id,
    ...person(row),
    requested_at: new Date(row.requested_at).toISOString(),
  }));
  const banned = rows<{ reason: string; banned_at: number; by: string | null }>(
    `SELECT group_bans.*, users.pseudo, users.photo, judges.pseudo AS by FROM group_bans
     JOIN users ON users.id = user_id LEFT JOIN users AS judges ON judges.id = banned_by
     WHERE group_id = :group ORDER BY banned_at DESC`,
  ).map((row) => ({
    id: row.id,
    user_id: row.user_id,
    ...person(row),
    reason: row.reason,
    banned_at: new Date(row.banned_at).toISOString(),
    banned_by_name: row.by ?? '',
  }));
  const name = services.store.get<{ name: string }>(
    'SELECT name FROM groups WHERE id = :group',
    group,
  );
  return {
    group: { id: input.group_id, name: name?.name ?? '' },
    my_role: roleOf(own.rank),
    members,
    pending,
    banned,
    counts: { members: members.length, pending: pending.length, banned: banned.length },
  };
}

/** The app shows its buttons to everybody; the ranks are checked here. */
export const moderation: Answers<GroupModeration> = {
  group_moderation_data: {
    input: { group_id: id },
    run: (call) => ({
      ...readModeration(call),
    }),
  },

  promote_member: moveRank(-1),
  demote_member: moveRank(1),

  kick_member: {
    input: about,
    run: (call) => {
      lowerMember(call);
      removeMember(call.services, call.input.group_id, call.input.user_id);
    },
  },

  warn_member: {
    input: { ...about, reason },
    run: (call) => {
      const { warnings } = lowerMember(call);
      const { group_id, user_id } = call.input;
      call.services.store.run(
        `UPDATE group_members SET warnings = warnings + 1
       WHERE group_id = :group_id AND user_id = :user_id`,
        { group_id, user_id },
      );
      return { warn_count: warnings + 1 };
    },
  },

  suspend_member: {
    input: { ...about, reason, duration: z.coerce.number().int().min(1).max(525_600) },
    run: (call) => {
      lowerMember(call);
      const end = call.services.now() + call.input.duration * MINUTE;
      change(call, 'suspended_until', end);
      return { until_at: momentText(end) };
    },
  },

  unsuspend_member: {
    input: about,
    run: (call) => {
      lowerMember(call);
      change(call, 'suspended_until', 0);
    },
  },

  ban_member: {
    input: { ...about, reason },
    run: (call) => {
      lowerMember(call);
      const { input, caller, services } = call;
      services.store.transaction(() => {
        removeMember(services, input.group_id, input.user_id);
        services.store.run(
          `INSERT INTO group_bans (group_id, user_id, reason, banned_at, banned_by)
         VALUES (:group_id, :user_id, :reason, :now, :by)`,
          { ...input, now: services.now(), by: caller.userId },
        );
      });
    },
  },

  unban_member: {
    input: about,
    run: (call) => {
      ownPlace(call, MODERATOR);
      call.services.store.run(
        'DELETE FROM group_bans WHERE group_id = :group_id AND user_id = :user_id',
        call.input,
      );
    },
  },

  approve_join: joinRequest(addMember),
  reject_join: joinRequest(() => {}),
};
