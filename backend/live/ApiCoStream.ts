import { z } from 'zod';
import type { LivePauses } from '../../src/server/contracts/live.ts';
import { type Answers, type Call, Refusal } from '../core/script.ts';
import { SECOND } from '../core/time.ts';
import { roomCode } from './ApiVayLive.ts';
import { openLive } from './lives.ts';
import { type Pause, setPause } from './pauses.ts';

const USUAL_SECONDS = 60;

/** The streamer's own live; nobody else pauses it. */
function ownLive({ input, caller, services }: Call<{ room_code: string }>) {
  const live = openLive(services, input.room_code, caller.userId);
  if (live.streamer_id !== caller.userId) throw new Refusal({ error: 'only_creator' }, 403);
  return live;
}

export const ApiCoStream: Answers<LivePauses> = {
  pause_live: {
    input: {
      room_code: roomCode,
      mode: z.enum(['image', 'spot', 'video']).catch('image'),
      asset_id: z.coerce.number().int().min(0).catch(0),
      message: z.string().trim().max(300),
      duration_sec: z.coerce.number().int().min(0).max(86_400).catch(0),
      mark_only: z.boolean().catch(false),
    },
    run: (call) => {
      const live = ownLive(call);
      const { input, services } = call;
      const before: Pause | null = JSON.parse(live.pause ?? 'null');
      const length = input.duration_sec || (before ? 0 : USUAL_SECONDS);
      setPause(services, live.room, {
        media: '',
        media_type: '',
        audio: '',
        cta_url: '',
        cta_label: '',
        ...before,
        message: input.message || before?.message || '',
        ends_at: length ? services.now() + length * SECOND : (before?.ends_at ?? services.now()),
      });
    },
  },

  resume_live: {
    input: { room_code: roomCode, keep_paused: z.boolean() },
    run: (call) => {
      const live = ownLive(call);
      if (!call.input.keep_paused) setPause(call.services, live.room, null);
    },
  },
};
