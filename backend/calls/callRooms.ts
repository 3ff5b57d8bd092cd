import { findMember } from '../chat/groups/members.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { mediaRooms } from './mediaRooms.ts';

type Room = {
  max_participants: number;
  active_participants: number;
  ended_at: number;
  members_only: number;
};

export type RoomState = { state: 'open' | 'full' | 'closed'; max: number; present: number };

/** A group's call names its group: "grp_42_video_u7_mja76kg0". */
const GROUP_ROOM = /^grp_(\d+)_/;

const MOST_IN_GROUP_CALL = 8;

/**
 * Makes a room that only these people may enter: both sides of a call, the two of an appointment.
 * Made again, it takes in more people. Without a list it is open to all who know its code.
 */
export function openRoomFor({ store }: Services, code: string, people?: readonly number[]) {
  store.transaction(() => {
    store.run(
      `INSERT INTO call_rooms (code, members_only) VALUES (:code, :isPrivate)
       ON CONFLICT (code) DO UPDATE SET ended_at = 0`,
      { code, isPrivate: Number(!!people) },
    );
    for (const userId of people ?? [])
      store.run('INSERT OR IGNORE INTO call_room_members (code, user_id) VALUES (:code, :userId)', {
        code,
        userId,
      });
  });
}

export const closeRoom = ({ store, now }: Services, code: string) =>
  store.run('UPDATE call_rooms SET ended_at = :now WHERE code = :code AND ended_at = 0', {
    code,
    now: now(),
  });

const findRoom = ({ store }: Services, code: string) =>
  store.get<Room>('SELECT * FROM call_rooms WHERE code = :code', { code });

export function roomState(services: Services, code: string): RoomState {
  const present = mediaRooms(services).presentIn(code);
  if (GROUP_ROOM.test(code)) return stateOf(MOST_IN_GROUP_CALL, present);
  const room = findRoom(services, code);
  if (!room || room.ended_at) return { state: 'closed', max: 0, present: 0 };
  return stateOf(room.max_participants, Math.max(present, room.active_participants));
}

const stateOf = (max: number, present: number): RoomState => ({
  state: present < max ? 'open' : 'full',
  max,
  present,
});

/** Whoever doesn't belong into a room learns no more about it than that. */
export function refuseStranger(services: Services, code: string, userId: number) {
  const [, group] = GROUP_ROOM.exec(code) ?? [];
  if (group) {
    const member = findMember(services, Number(group), userId);
    if (!member) throw new Refusal({ error: 'You are not a member of this group' }, 403);
    return;
  }
  const room = findRoom(services, code);
  const isMember =
    !room?.members_only ||
    services.store.get('SELECT 1 FROM call_room_members WHERE code = :code AND user_id = :userId', {
      code,
      userId,
    });
  if (!room || !isMember) throw new Refusal({ error: 'You cannot join this call' }, 403);
  if (room.ended_at) throw new Refusal({ error: 'This call has ended' }, 410);
}
