import { ApiError, needsSuccess, scriptClient } from '../server/client';
import type { LiveRoom, RoomStats } from '../server/contracts/live.ts';

/** A refusal's code decides what its caller does: it is the message here. */
const lives = scriptClient('/live/ApiVayLive.php', (answer) => {
  const { success, error } = answer.body;
  if (!success && error) throw new ApiError('', { code: error });
  needsSuccess(answer);
});

export type Discovered = { rooms: LiveRoom[]; featured: LiveRoom[]; top: string[] };

export const LiveApi = {
  /** Everything that discovery shows, or nothing of it. */
  discover: async (): Promise<Discovered> => {
    const [all, featured, top] = await Promise.all([
      lives.read('list'),
      lives.read('featured', { limit: 5 }),
      lives.read('top_streamers', { limit: 10 }),
    ]);
    return {
      rooms: all.streams ?? [],
      featured: featured.streams ?? [],
      top: (top.streamers ?? []).map(({ room_code }) => room_code),
    };
  },

  /** Rejects with the code "wrong_password"; without an answer, like every other request. */
  joinCheck: (room_code: string, password: string) =>
    lives.write('join_check', { room_code, password }),

  /** Nothing when the live is over; rejects when nobody could tell. */
  roomStats: async (room_code: string): Promise<RoomStats | null> => {
    try {
      const stats = await lives.read('room_stats', { room_code }, { timeoutMs: 10_000 });
      return stats.is_active ? stats : null;
    } catch (error) {
      if (error instanceof ApiError && error.code) return null;
      throw error;
    }
  },

  followStreamer: (streamer_id: number, isFollowing: boolean) =>
    lives.write(isFollowing ? 'follow' : 'unfollow', { streamer_id }),
};
