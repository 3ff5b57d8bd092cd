import { randomBytes } from 'node:crypto';
import { z } from 'zod';
import type { Devices } from '../../src/server/contracts/profile.ts';
import type { Answers } from '../core/script.ts';

const text = z.string().max(100);
const device_id = text.min(1);

export const ApiDeviceToken: Answers<Devices> = {
  register: {
    input: { device_id, platform: text.default(''), app_version: text.default('') },
    run: ({ input, caller, services: { store, now } }) => {
      const { userId } = caller;
      // Each person on a phone has a topic of their own: the one before must not hear the next one.
      const topic = randomBytes(16).toString('hex');
      const device = store.get<{ topic: string }>(
        `INSERT INTO devices (device_id, user_id, topic, platform, app_version, registered_at)
         VALUES (:device_id, :userId, :topic, :platform, :app_version, :now)
         ON CONFLICT (user_id, device_id) DO UPDATE SET
           platform = excluded.platform,
           app_version = excluded.app_version,
           registered_at = excluded.registered_at
         RETURNING topic`,
        { ...input, userId, topic, now: now() },
      );
      return { topic: device?.topic ?? topic };
    },
  },

  unregister: {
    input: { device_id },
    run: ({ input, caller, services }) => {
      services.store.run('DELETE FROM devices WHERE device_id = :device_id AND user_id = :userId', {
        device_id: input.device_id,
        userId: caller.userId,
      });
    },
  },
};
