import { z } from 'zod';
import type { FxMode, FxPreferences, VideoCalls } from '../../src/server/contracts/calls.ts';
import { type Answers, id, Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { effectsOf, owns } from '../store/owned.ts';
import { roomCode } from './ApiCallInviteJoin.ts';
import {
  answerCall,
  CallLines,
  currentCall,
  endCall,
  findCall,
  RINGS_FOR,
  ring,
  startCall,
} from './ringing.ts';
import { CALL_SOCKET } from './socketPath.ts';

const platform = z.enum(['android', 'web', 'desktop', 'orvin']);
const mode = z.enum(['video', 'meeting']);
const effect = id.nullable();

type Choices = { ring_fallback: number; effects: string };

const choicesOf = ({ store }: Services, userId: number): Choices =>
  store.get<Choices>('SELECT ring_fallback, effects FROM call_choices WHERE user_id = :userId', {
    userId,
  }) ?? { ring_fallback: 1, effects: '{}' };

function choose(services: Services, userId: number, change: Partial<Choices>) {
  services.store.run(
    `INSERT OR REPLACE INTO call_choices (user_id, ring_fallback, effects)
     VALUES (:userId, :ring_fallback, :effects)`,
    { ...choicesOf(services, userId), ...change, userId },
  );
}

const effectsChosen = (services: Services, userId: number) =>
  JSON.parse(choicesOf(services, userId).effects) as Partial<Record<FxMode, FxPreferences>>;

/** A call for those two alone: anybody else hears that there is none. */
function ownCall(services: Services, room: string, userId: number) {
  const call = findCall(services, room);
  if (!call || ![call.caller_id, call.callee_id].includes(userId))
    throw new Refusal({ error: 'This call has ended' });
  return call;
}

export const ApiVideoCall: Answers<VideoCalls> = {
  create_call: {
    input: {
      callee_id: id,
      audio_only: z.boolean(),
      camera_on: z.boolean(),
      target_platform: z.union([platform, z.literal(['all', ''])]),
    },
    run: ({ input, caller, services }) => {
      const { callee_id, audio_only, camera_on, target_platform } = input;
      const media = audio_only ? 'audio' : 'video';
      const call = startCall(services, caller.userId, callee_id, media, camera_on);
      ring(services, call, target_platform);
      return { status: 'ringing', call_room: call.room, timeout_ms: RINGS_FOR };
    },
  },

  // Everybody has a phone; other devices are listed while they are connected.
  devices: {
    input: { user_id: id },
    run: ({ input, services }) => {
      const online = CallLines.of(services).platformsOf(input.user_id);
      const others = [...online].filter((one) => one !== 'android');
      return {
        devices: [
          { platform: 'android', available: true, online: online.has('android') },
          ...others.map((one) => ({ platform: one, available: true, online: true })),
        ],
      };
    },
  },

  escalate: {
    input: { room: roomCode, tried: z.string().max(20) },
    run: ({ input, caller, services }) => {
      const call = ownCall(services, input.room, caller.userId);
      const mayRingOthers = choicesOf(services, call.callee_id).ring_fallback === 1;
      if (call.status !== 'ringing' || call.caller_id !== caller.userId || !mayRingOthers)
        return { escalated: [] };
      const escalated = [...CallLines.of(services).platformsOf(call.callee_id)].filter(
        (one) => one !== input.tried,
      );
      for (const one of escalated) ring(services, call, one);
      return { escalated };
    },
  },

  'GET call_prefs': {
    input: {},
    run: ({ caller, services }) => ({
      ring_fallback: choicesOf(services, caller.userId).ring_fallback === 1,
    }),
  },
  'POST call_prefs': {
    input: { ring_fallback: z.boolean() },
    run: ({ input, caller, services }) =>
      choose(services, caller.userId, { ring_fallback: Number(input.ring_fallback) }),
  },

  answer_call: {
    input: { room: roomCode, accept: z.boolean() },
    run: ({ input, caller, services }) => {
      const call = ownCall(services, input.room, caller.userId);
      if (call.callee_id !== caller.userId) throw new Refusal({ error: 'This call has ended' });
      answerCall(services, call, input.accept);
    },
  },

  end_call: {
    input: { room: roomCode },
    run: ({ input, caller, services }) =>
      endCall(services, ownCall(services, input.room, caller.userId), caller.userId),
  },

  active_call: {
    input: {},
    run: ({ caller, services }) => {
      const call = currentCall(services, caller.userId);
      const isAccepted = call?.status === 'accepted';
      return {
        has_active_call: !!call,
        call: call ? { room_code: call.room, status: isAccepted ? 'accepted' : 'ringing' } : null,
      };
    },
  },

  ws_token: {
    input: {},
    run: ({ caller, services, origin }) => {
      const token = CallLines.of(services).issueToken(caller);
      return {
        wsUrl: `${origin.replace(/^http/, 'ws')}${CALL_SOCKET}`,
        token,
        userId: caller.userId,
        peerId: `peer_${token.slice(0, 12)}`,
      };
    },
  },

  video_fx_options: {
    input: { mode, support3d: z.coerce.number().pipe(z.literal(1)) },
    run: ({ input, caller, services, origin }) => ({
      mode: input.mode,
      ...effectsOf(services, origin, caller.userId),
      preferences: effectsChosen(services, caller.userId)[input.mode] ?? {
        id_mask: null,
        id_background: null,
      },
    }),
  },

  save_video_fx_preferences: {
    input: { mode, id_mask: effect, id_background: effect },
    run: ({ input: { mode, id_mask, id_background }, caller, services }) => {
      const { userId } = caller;
      const isOwn =
        (id_mask === null || owns(services, userId, 'mask', id_mask)) &&
        (id_background === null || owns(services, userId, 'background', id_background));
      if (!isOwn) throw new Refusal({ error: 'This effect is not yours' });
      const effects = { ...effectsChosen(services, userId), [mode]: { id_mask, id_background } };
      choose(services, userId, { effects: JSON.stringify(effects) });
    },
  },
};
