import { ApiError, type FailureRule, needsSuccess, scriptClient } from '../server/client';
import type {
  ActiveCall,
  CalleeDevice,
  CallPlatform,
  FxMode,
  FxPreferences,
} from '../server/contracts/calls';

export type CallInviteJoinResult = {
  /** False when nobody could tell. */
  ok: boolean;
  /** "closed" and "full" refuse; any other state can be joined. */
  state?: string;
  maxParticipants?: number;
  activeParticipants?: number;
};

export type CallMedia = 'audio' | 'video';

/** Which of somebody's devices ring: one kind, "all", or nothing chosen. */
export type CallTarget = CallPlatform | 'all' | '';

/** Calls say in `error` why not, whatever the HTTP status. */
const saysWhy: FailureRule = ({ body }) => {
  if (!body.success) throw new ApiError(body.error || body.message || '', { code: body.error });
};

const invitations = scriptClient('/live/ApiCallInviteJoin.php', needsSuccess);
const calls = scriptClient('/live/ApiVideoCall.php', saysWhy);
const rooms = scriptClient('/live/ApiLiveKitToken.php', saysWhy);

export const CallApi = {
  /** Rings somebody; answers the room of the call. */
  async createDirectCall(userId: number, media: CallMedia = 'video', target: CallTarget = '') {
    const { call_room } = await calls.write('create_call', {
      callee_id: userId,
      audio_only: media === 'audio',
      camera_on: media === 'video',
      target_platform: target,
    });
    return call_room;
  },

  /** The devices that somebody can be reached on; none when nobody could tell. */
  getCalleeDevices: (userId: number): Promise<CalleeDevice[]> =>
    calls.read('devices', { user_id: userId }).then(
      ({ devices }) => devices.filter((device) => device?.available),
      () => [],
    ),

  /** Rings the person's other devices too; answers those that do now. */
  escalateCall: (room: string, tried: string): Promise<CallPlatform[]> =>
    calls.write('escalate', { room, tried }).then(
      ({ escalated }) => escalated ?? [],
      () => [],
    ),

  endCall: (room: string) => calls.write('end_call', { room }),

  answerCall: (room: string, accept: boolean) => calls.write('answer_call', { room, accept }),

  /** The call that rings or runs for the signed-in person; null when nobody could tell. */
  getActiveCall: (): Promise<ActiveCall | null> =>
    calls.read('active_call').then(
      ({ has_active_call, call }) => (has_active_call ? call : null),
      () => null,
    ),

  /** The way onto the call socket. */
  getSocketToken: () => calls.read('ws_token'),

  /** The way into a room with sound and picture. */
  getLiveKitToken: (room: string) => rooms.read('GET', { room }),

  /** Whether calls that the phone doesn't answer ring the person's other devices; on by default. */
  getRingFallback: (): Promise<boolean> =>
    calls.read('call_prefs').then(
      ({ ring_fallback }) => !!ring_fallback,
      () => true,
    ),

  /** Answers whether it was stored. */
  setRingFallback: (isOn: boolean): Promise<boolean> =>
    calls.write('call_prefs', { ring_fallback: isOn }).then(
      () => true,
      () => false,
    ),

  /** The masks and backgrounds that the person owns, and what they wore last. */
  getVideoFxOptions: (mode: FxMode = 'video') =>
    calls.read('video_fx_options', { mode, support3d: 1 }),

  saveVideoFxPreferences: (choice: { mode: FxMode } & FxPreferences) =>
    calls.write('save_video_fx_preferences', choice),

  /** Whether the room of an invitation is open and has a free place; never rejects. */
  async checkCallInviteJoin(room: string): Promise<CallInviteJoinResult> {
    try {
      const reply = await invitations.read('GET', { room });
      const { state, max_participants = 0, active_participants = 0 } = reply;
      if (!state) return { ok: false };
      return {
        ok: true,
        state,
        maxParticipants: max_participants,
        activeParticipants: active_participants,
      };
    } catch {
      return { ok: false };
    }
  },
};
