import { z } from 'zod';
import type {
  LiveStreaming,
  StreamCredential,
  StreamPlatform,
  StreamSettings,
} from '../../src/server/contracts/live.ts';
import type { Answers } from '../core/script.ts';

const PLATFORMS = ['youtube', 'twitch', 'facebook'] as const satisfies StreamPlatform[];

const DEFAULTS: StreamSettings = {
  fps: 30,
  resolution: '1280x720',
  bitrate: 2_500_000,
  audio_quality: 'high',
  mic_volume: 100,
  game_volume: 100,
};

const volume = z.number().min(0).max(200).optional();

/** The streamer's encoder settings, and the other platforms to which a live goes as well. */
export const ApiLiveStream: Answers<LiveStreaming> = {
  credentials: {
    input: {},
    run: ({ caller: { userId }, services: { store, vault } }) => {
      const rows = store.all<{ platform: StreamPlatform; sealed_key: string; enabled: number }>(
        'SELECT platform, sealed_key, enabled FROM stream_keys WHERE user_id = :userId',
        { userId },
      );
      const data: Partial<Record<StreamPlatform, StreamCredential>> = {};
      for (const { platform, sealed_key, enabled } of rows)
        data[platform] = {
          has_key: !!sealed_key,
          stream_key: sealed_key && vault.open(sealed_key),
          enabled: enabled === 1,
        };
      return { data };
    },
  },

  servers: {
    input: {},
    run: ({ origin }) => ({ servers: [{ hostname: new URL(origin).hostname, status: 'online' }] }),
  },

  'GET settings': {
    input: {},
    run: ({ caller: { userId }, services }) => {
      const row = services.store.get<{ settings: string }>(
        'SELECT settings FROM streamers WHERE user_id = :userId',
        { userId },
      );
      return { settings: { ...DEFAULTS, ...JSON.parse(row?.settings ?? '{}') } };
    },
  },
  'POST settings': {
    input: {
      fps: z.number().int().min(1).max(120).optional(),
      resolution: z
        .string()
        .regex(/^\d{2,4}x\d{2,4}$/)
        .optional(),
      bitrate: z.number().int().min(50_000).max(50_000_000).optional(),
      audio_quality: z.string().max(20).optional(),
      mic_volume: volume,
      game_volume: volume,
    },
    run: ({ input, caller: { userId }, services: { store } }) => {
      const sent = JSON.stringify(input);
      store.run(
        `INSERT INTO streamers (user_id, settings) VALUES (:userId, :sent)
         ON CONFLICT (user_id) DO UPDATE SET settings = json_patch(settings, :sent)`,
        { userId, sent },
      );
    },
  },

  update_key: {
    input: { platform: z.enum(PLATFORMS), stream_key: z.string().trim().max(500) },
    run: ({ input: { platform, stream_key }, caller: { userId }, services: { store, vault } }) => {
      if (!stream_key)
        store.run('DELETE FROM stream_keys WHERE user_id = :userId AND platform = :platform', {
          userId,
          platform,
        });
      else
        store.run(
          `INSERT INTO stream_keys (user_id, platform, sealed_key) VALUES (:userId, :platform, :sealed)
           ON CONFLICT (user_id, platform) DO UPDATE SET sealed_key = excluded.sealed_key`,
          { userId, platform, sealed: vault.seal(stream_key) },
        );
    },
  },

  set_targets: {
    input: { platforms: z.array(z.enum(PLATFORMS)).max(3) },
    run: ({ input: { platforms }, caller: { userId }, services: { store } }) => {
      store.run(
        `UPDATE stream_keys SET enabled = platform IN (SELECT value FROM json_each(:platforms))
         WHERE user_id = :userId`,
        { userId, platforms: JSON.stringify(platforms) },
      );
    },
  },
};
