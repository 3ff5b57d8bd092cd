import { scriptClient } from '../server/client';

export type CallInviteJoinResult = {
  /** False when nobody could tell. */
  ok: boolean;
  /** "closed" and "full" refuse; any other state can be joined. */
  state?: string;
  maxParticipants?: number;
  activeParticipants?: number;
};

const invitations = scriptClient('/live/ApiCallInviteJoin.php');

export const CallApi = {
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
