import { randomBytes } from 'node:crypto';
import { z } from 'zod';
import type { Lives } from '../../src/server/contracts/live.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import { hashSecret, matchesSecret } from '../core/secrets.ts';
import type { Services } from '../core/services.ts';
import { toCoins } from '../money/ledger.ts';
import { planOf } from '../money/plans.ts';
import { notify } from '../notifications/notify.ts';
import { audienceOf, follow, isFollowing, unfollow } from '../reals/follows.ts';
import {
  endLive,
  hlsUrl,
  isInside,
  type Live,
  letIn,
  liveRooms,
  openLive,
  presence,
} from './lives.ts';
import { readPause } from './pauses.ts';
import { ingestAddress } from './studio.ts';

export const roomCode = z.string().regex(/^[\w-]{1,100}$/);

const most = z.coerce.number().int().min(1).max(50).catch(10);

const earningsOf = ({ store }: Services, room: string) =>
  toCoins(
    store.get<{ sum: number }>(
      'SELECT coalesce(sum(gift), 0) AS sum FROM live_lines WHERE room = :room',
      { room },
    )?.sum ?? 0,
  );

const following = (services: Services, userId: number, streamer: number) => ({
  isFollowing: isFollowing(services, userId, streamer),
  followers: audienceOf(services, streamer).followers,
});

/** Whoever follows somebody hears that they are on. */
function announce(services: Services, live: Pick<Live, 'streamer_id' | 'title'>) {
  const followers = services.store.all<{ id: number }>(
    'SELECT follower_id AS id FROM follows WHERE followed_id = :streamer_id',
    { streamer_id: live.streamer_id },
  );
  for (const { id } of followers)
    notify(services, id, { type: 'live_start', actor: live.streamer_id, preview: live.title });
}

export const ApiVayLive: Answers<Lives> = {
  list: {
    input: {},
    run: ({ caller, services, origin }) => ({
      streams: liveRooms(services, origin, caller.userId),
    }),
  },
  featured: {
    input: { limit: most },
    run: ({ input, caller, services, origin }) => ({
      streams: liveRooms(services, origin, caller.userId).slice(0, input.limit),
    }),
  },
  top_streamers: {
    input: { limit: most },
    run: ({ input, caller, services, origin }) => ({
      streamers: liveRooms(services, origin, caller.userId)
        .sort((a, b) => b.followers - a.followers)
        .slice(0, input.limit),
    }),
  },

  join_check: {
    input: { room_code: roomCode, password: z.string().max(200) },
    run: async ({ input, caller, services }) => {
      const live = openLive(services, input.room_code, caller.userId);
      if (isInside(services, live, caller.userId)) return;
      if (!live.password || !(await matchesSecret(input.password.trim(), live.password)))
        throw new Refusal({ error: 'wrong_password' });
      letIn(services, live.room, caller.userId);
    },
  },

  go_live: {
    input: {
      title: z.string().trim().max(200),
      room_type: z.string().max(40),
      access_type: z.enum(['public', 'private', 'event']).catch('public'),
      password: z.string().max(200),
      visibilita: z.enum(['pubblico', 'privato']).catch('pubblico'),
      restrizioni_eta: z.union([z.string().max(20), z.number(), z.boolean()]),
      max_participants: z.coerce.number().int().min(0).max(100_000).catch(0),
    },
    run: async ({ input, caller, services, origin }) => {
      const { userId } = caller;
      if (!planOf(services, userId).limits.live)
        throw new Refusal({ error: 'subscription_required' });
      const password = input.password.trim();
      const isPrivate = input.access_type === 'private' || input.visibilita === 'privato';
      if (isPrivate && !password) throw new Refusal({ error: 'password_required' });
      const live = {
        room: `live_${randomBytes(9).toString('hex')}`,
        streamer_id: userId,
        title: input.title || 'Live',
        access: isPrivate ? 'private' : input.access_type,
        password: isPrivate ? await hashSecret(password) : null,
        max_participants: input.max_participants,
        ingest_key: randomBytes(16).toString('hex'),
      };
      services.store.transaction(() => {
        for (const old of runningOf(services, userId)) endLive(services, old);
        services.store.run(
          `INSERT INTO lives (room, streamer_id, title, access, password, max_participants,
             ingest_key, started_at)
           VALUES (:room, :streamer_id, :title, :access, :password, :max_participants,
             :ingest_key, :now)`,
          { ...live, now: services.now() },
        );
      });
      announce(services, live);
      return {
        room_code: live.room,
        rtmp_url: ingestAddress(origin, live),
        hls_url: hlsUrl(origin, live),
        server_hostname: new URL(origin).hostname,
      };
    },
  },

  end_live: {
    input: { room_code: roomCode.optional() },
    run: ({ input, caller, services }) => {
      for (const live of runningOf(services, caller.userId))
        if (!input.room_code || live.room === input.room_code) endLive(services, live);
    },
  },

  room_stats: {
    input: { room_code: roomCode },
    run: ({ input, caller: { userId }, services, origin }) => {
      const live = openLive(services, input.room_code, userId);
      if (!isInside(services, live, userId)) throw new Refusal({ error: 'locked' }, 403);
      const people = presence(services);
      people.see(live.room, userId);
      return {
        viewers: people.in(live.room).filter((one) => one !== live.streamer_id).length,
        like_count: live.likes,
        earnings: live.streamer_id === userId ? earningsOf(services, live.room) : 0,
        is_active: true,
        ...readPause(services, origin, live),
      };
    },
  },

  follow: {
    input: { streamer_id: id },
    run: ({ input: { streamer_id }, caller: { userId }, services }) => {
      follow(services, userId, streamer_id);
      return following(services, userId, streamer_id);
    },
  },
  unfollow: {
    input: { streamer_id: id },
    run: ({ input: { streamer_id }, caller: { userId }, services }) => {
      unfollow(services, userId, streamer_id);
      return following(services, userId, streamer_id);
    },
  },
};

const runningOf = ({ store }: Services, userId: number) =>
  store.all<Live>('SELECT * FROM lives WHERE streamer_id = :userId AND ended_at IS NULL', {
    userId,
  });
