import { API_BASE } from '../platform/config';
import { request } from '../platform/http';
import { authHeaders } from '../platform/session';

export type CallInviteJoinResult = {
  /** False when nobody could tell. */
  ok: boolean;
  /** "closed" and "full" refuse; any other state can be joined. */
  state?: string;
  maxParticipants?: number;
  activeParticipants?: number;
};

type JoinReply = {
  success?: unknown;
  state?: string;
  max_participants?: number;
  active_participants?: number;
};

export const CallApi = {
  /** Whether the room of an invitation is open and has a free place; never rejects. */
  async checkCallInviteJoin(room: string): Promise<CallInviteJoinResult> {
    try {
      const address = `${API_BASE}/live/ApiCallInviteJoin.php`;
      const headers = await authHeaders();
      const { body } = await request<JoinReply>('GET', address, { query: { room }, headers });
      const { success, state, max_participants = 0, active_participants = 0 } = body;
      if (success !== true || !state) return { ok: false };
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
