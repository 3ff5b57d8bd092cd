import type { Nothing } from '../contract.ts';
import type { FxBackground, FxMask } from './store.ts';

/** Whether somebody who taps an invitation to a call still finds the room open and a place in it. */
export type CallInviteJoin = {
  GET: {
    send: { room: string };
    reply: {
      /** "closed" and "full" refuse; any other state can be joined. */
      state: string;
      max_participants?: number;
      active_participants?: number;
    };
  };
};

/** The kinds of device that a call can ring: the phone, the browser, the computer, the companion. */
export type CallPlatform = 'android' | 'web' | 'desktop' | 'orvin';

export type CalleeDevice = { platform: CallPlatform; available: boolean; online: boolean };

export type ActiveCall = { room_code: string; status: 'ringing' | 'accepted' };

export type FxMode = 'video' | 'meeting';

export type FxPreferences = { id_mask: number | null; id_background: number | null };

/** Calls between two people. */
export type VideoCalls = {
  create_call: {
    send: {
      callee_id: number;
      audio_only: boolean;
      camera_on: boolean;
      /** One kind of device, "all", or nothing chosen. */
      target_platform: CallPlatform | 'all' | '';
    };
    reply: { status: 'ringing'; call_room: string; timeout_ms: number };
  };
  devices: { send: { user_id: number }; reply: { devices: CalleeDevice[] } };
  /** Rings the callee's other devices too, once the chosen one stays silent. */
  escalate: { send: { room: string; tried: string }; reply: { escalated: CallPlatform[] } };
  'GET call_prefs': { send: Nothing; reply: { ring_fallback: boolean } };
  'POST call_prefs': { send: { ring_fallback: boolean }; reply: Nothing };
  answer_call: { send: { room: string; accept: boolean }; reply: Nothing };
  end_call: { send: { room: string }; reply: Nothing };
  active_call: { send: Nothing; reply: { has_active_call: boolean; call: ActiveCall | null } };
  ws_token: {
    send: Nothing;
    reply: { wsUrl: string; token: string; userId: number; peerId: string };
  };
  video_fx_options: {
    send: { mode: FxMode; support3d: 1 };
    reply: {
      mode: FxMode;
      masks: FxMask[];
      backgrounds: FxBackground[];
      preferences: FxPreferences;
    };
  };
  save_video_fx_preferences: { send: { mode: FxMode } & FxPreferences; reply: Nothing };
};

/** The way into a room with sound and picture. */
export type MediaRoomTokens = {
  GET: {
    send: { room: string };
    reply: {
      token: string;
      url: string;
      room: string;
      identity: string;
      name: string;
      photo: string;
      max_participants: number;
      active_participants: number;
      ice_servers: { urls: string[] }[];
    };
  };
};

/** What the call socket says to a phone. */
export type CallFrame =
  | {
      action: 'incoming_call';
      call_room: string;
      from_id: number;
      from_name: string;
      from_avatar: string;
      media: 'audio' | 'video';
      camera_on: boolean;
      target_platform: CallPlatform | 'all' | '';
      timeout_ms: number;
    }
  | {
      action: 'call_accepted' | 'call_declined' | 'call_canceled' | 'call_ended' | 'call_handled';
      call_room: string;
    };
