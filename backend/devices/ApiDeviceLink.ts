import { randomUUID } from 'node:crypto';
import { z } from 'zod';
import type {
  DeviceLinkError,
  DeviceLinks,
  LinkedDevice,
} from '../../src/server/contracts/devices.ts';
import { startSession } from '../auth/signIn.ts';
import { type Answers, Refusal } from '../core/script.ts';
import { hashToken } from '../core/sessions.ts';
import { linkRequests } from './linkRequests.ts';

const refused = (error: DeviceLinkError) => new Refusal({ error });

/** The phone's side of signing in another device: it says yes, lists them and signs them out. */
export const ApiDeviceLink: Answers<DeviceLinks> = {
  link: {
    input: {
      token: z.string().max(200).optional(),
      pair_code: z.string().max(20).optional(),
    },
    run: (call) => {
      const { input, caller, services } = call;
      const { token, pair_code } = input;
      if (!/^[0-9a-f]{64}$/.test(token ?? '') && !/^[A-Z2-9]{8}$/.test(pair_code ?? ''))
        throw refused('bad_code');
      const request = linkRequests(services).find(token, pair_code);
      if (!request) throw refused('invalid_or_expired');
      const { token: sessionToken, user } = startSession(call, caller.userId);
      request.session = { token: sessionToken, user };
      services.store.run(
        `INSERT INTO linked_devices (device_id, user_id, name, platform, token_hash, linked_at)
         VALUES (:device, :userId, :name, :platform, :hash, :now)`,
        {
          device: randomUUID(),
          userId: caller.userId,
          name: request.name,
          platform: request.platform,
          hash: hashToken(sessionToken),
          now: services.now(),
        },
      );
    },
  },

  list_devices: {
    input: {},
    run: ({ caller: { userId }, services }) => ({
      devices: services.store.all<LinkedDevice>(
        `SELECT device_id, name AS device_name, platform FROM linked_devices
         WHERE user_id = :userId ORDER BY linked_at DESC`,
        { userId },
      ),
    }),
  },

  revoke_device: {
    input: { device_id: z.string().max(100) },
    run: ({ input, caller: { userId }, services }) => {
      const device = services.store.get<{ token_hash: string }>(
        'SELECT token_hash FROM linked_devices WHERE device_id = :device AND user_id = :userId',
        { device: input.device_id, userId },
      );
      if (device) services.sessions.end({ tokenHash: device.token_hash });
    },
  },
};
