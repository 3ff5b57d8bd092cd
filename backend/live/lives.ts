import { createHash } from 'node:crypto';
import type { LiveAccess, LiveRoom } from '../../src/server/contracts/live.ts';
import { areApart } from '../contacts/blocks.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { SECOND } from '../core/time.ts';
import { photoUrl } from '../profile/people.ts';
import { audienceOf, isFollowing } from '../reals/follows.ts';

export type Live = {
  room: string;
  streamer_id: number;
  title: string;
  access: LiveAccess;
  password: string | null;
  event_id: number | null;
  max_participants: number;
  ingest_key: string;
  likes: number;
  pause: string | null;
  pinned: number | null;
  loop: string | null;
  started_at: number;
  ended_at: number | null;
};

export type Member = { role: string; is_expelled: number; suspended_until: number };

/** Viewers ask every few seconds; whoever hasn't for this long has gone. */
const PRESENT_FOR = 10 * SECOND;

/** Who looks at which live. No request says that somebody comes or goes: the polls tell. */
export class Presence {
  readonly #seen = new Map<string, Map<number, number>>();
  readonly #now: () => number;

  constructor(now: () => number) {
    this.#now = now;
  }

  see(room: string, userId: number) {
    const people = this.#seen.get(room) ?? new Map<number, number>();
    this.#seen.set(room, people.set(userId, this.#now()));
  }

  in(room: string): number[] {
    const people = this.#seen.get(room) ?? new Map<number, number>();
    for (const [userId, at] of people) if (at < this.#now() - PRESENT_FOR) people.delete(userId);
    return [...people.keys()];
  }

  forget(room: string) {
    this.#seen.delete(room);
  }
}

const ofServices = new WeakMap<Services, Presence>();

export function presence(services: Services): Presence {
  const known = ofServices.get(services) ?? new Presence(services.now);
  ofServices.set(services, known);
  return known;
}

export const findLive = ({ store }: Services, room: string) =>
  store.get<Live>('SELECT * FROM lives WHERE room = :room', { room });

/** A live that goes on and that this person may know of. */
export function openLive(services: Services, room: string, userId: number): Live {
  const live = findLive(services, room);
  if (!live || live.ended_at || areApart(services, live.streamer_id, userId))
    throw new Refusal({ error: 'room_closed' }, 410);
  if (memberOf(services, room, userId)?.is_expelled) throw new Refusal({ error: 'banned' }, 403);
  return live;
}

export const memberOf = ({ store }: Services, room: string, userId: number) =>
  store.get<Member>('SELECT * FROM live_members WHERE room = :room AND user_id = :userId', {
    room,
    userId,
  });

/** Whether somebody has passed the door of a live: its password, or a ticket for its event. */
export function isInside({ store }: Services, live: Live, userId: number): boolean {
  if (live.streamer_id === userId || live.access === 'public') return true;
  return !!store.get('SELECT 1 FROM live_guests WHERE room = :room AND user_id = :userId', {
    room: live.room,
    userId,
  });
}

export const letIn = ({ store }: Services, room: string, userId: number) =>
  store.run('INSERT OR IGNORE INTO live_guests (room, user_id) VALUES (:room, :userId)', {
    room,
    userId,
  });

/** Part of a live's address that only those learn who may watch it. */
export const viewKey = ({ ingest_key }: Pick<Live, 'ingest_key'>) =>
  createHash('sha256').update(`view ${ingest_key}`).digest('hex').slice(0, 32);

export const hlsUrl = (origin: string, live: Pick<Live, 'room' | 'ingest_key'>) =>
  `${origin}/live/hls/${live.room}/${viewKey(live)}/index.m3u8`;

type Listed = Live & { pseudo: string; photo: string };

/** The lives that go on, the most watched first, without those of people apart from the reader. */
export function liveRooms(services: Services, origin: string, userId: number): LiveRoom[] {
  const people = presence(services);
  return services.store
    .all<Listed>(
      `SELECT lives.*, pseudo, photo FROM lives JOIN users ON users.id = streamer_id
       WHERE ended_at IS NULL ORDER BY started_at DESC LIMIT 200`,
    )
    .filter((live) => !areApart(services, live.streamer_id, userId))
    .map((live) => ({
      room_code: live.room,
      title: live.title,
      streamer_id: live.streamer_id,
      streamer_name: live.pseudo,
      streamer_avatar: photoUrl(origin, live.photo),
      thumbnail_url: live.loop ? `${origin}/live/${live.loop}.webp` : '',
      viewers: people.in(live.room).filter((one) => one !== live.streamer_id).length,
      like_count: live.likes,
      followers: audienceOf(services, live.streamer_id).followers,
      is_following: isFollowing(services, userId, live.streamer_id),
      hls_url: isInside(services, live, userId) ? hlsUrl(origin, live) : '',
      is_event: live.access === 'event',
      ...(live.event_id && { event_id: live.event_id }),
      access_type: live.access,
      has_password: !!live.password,
      is_private: live.access === 'private',
      is_phone_stream: true,
    }))
    .sort((a, b) => b.viewers - a.viewers || b.like_count - a.like_count);
}

/** Hears of every live that ends, to let go of its pictures. */
const roomEnds = new WeakMap<Services, (room: string) => void>();

export const setRoomEnd = (services: Services, hear: (room: string) => void) =>
  roomEnds.set(services, hear);

export function endLive(services: Services, { room }: Pick<Live, 'room'>) {
  services.store.run('UPDATE lives SET ended_at = :now WHERE room = :room AND ended_at IS NULL', {
    room,
    now: services.now(),
  });
  presence(services).forget(room);
  roomEnds.get(services)?.(room);
}
