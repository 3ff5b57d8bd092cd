import type { ActiveCall, CallPlatform } from '../../server/contracts/calls';

/**
 * A call between two people, as this phone sees it:
 *
 *   idle --> initiating --> ringing --> connecting --> connected --> ended
 *     |-- answered here -----------------^                ^
 *                              every state but the last two can also fail or end
 */
export type DirectCallState =
  | { phase: 'idle' | 'initiating' }
  | {
      phase: 'ringing';
      room: string;
      /** The devices that ring too, since the chosen one stayed silent. */
      escalated: readonly CallPlatform[];
      /** Whether the back end has named this call, and how often it didn't since. */
      isKnown: boolean;
      misses: number;
    }
  | { phase: 'connecting'; room: string }
  | { phase: 'connected'; room: string; since: number }
  | { phase: 'ended' | 'failed' };

export type DirectCallEvent =
  | { type: 'initiating' }
  | { type: 'ringing'; room: string }
  | { type: 'escalated'; room: string; platforms: readonly CallPlatform[] }
  /** The back end was asked which call is ours. */
  | { type: 'asked'; call: ActiveCall | null }
  | { type: 'accepted'; room: string }
  | { type: 'connected'; now: number }
  /** Declined, given up, answered elsewhere, or hung up by either side. */
  | { type: 'over'; room?: string }
  | { type: 'failed' };

/** One answer without the call may have crossed its beginning; two mean that it is over. */
const MOST_MISSES = 2;

export const isOver = ({ phase }: DirectCallState) => phase === 'ended' || phase === 'failed';

export const roomOf = (state: DirectCallState) => ('room' in state ? state.room : undefined);

/** An event that doesn't fit the state changes nothing: events may come twice, or for other calls. */
export function nextCallState(state: DirectCallState, event: DirectCallEvent): DirectCallState {
  switch (event.type) {
    case 'initiating':
      return state.phase === 'idle' ? { phase: 'initiating' } : state;
    case 'ringing':
      return state.phase === 'initiating'
        ? { phase: 'ringing', room: event.room, escalated: [], isKnown: false, misses: 0 }
        : state;
    case 'escalated':
      return state.phase === 'ringing' && state.room === event.room && event.platforms.length
        ? { ...state, escalated: event.platforms }
        : state;
    case 'asked':
      return state.phase === 'ringing' ? afterAnswer(state, event.call) : state;
    case 'accepted':
      return state.phase === 'idle' || (state.phase === 'ringing' && state.room === event.room)
        ? { phase: 'connecting', room: event.room }
        : state;
    case 'connected':
      return state.phase === 'connecting'
        ? { phase: 'connected', room: state.room, since: event.now }
        : state;
    case 'over':
      return isOver(state) || (event.room !== undefined && event.room !== roomOf(state))
        ? state
        : { phase: 'ended' };
    case 'failed':
      return isOver(state) ? state : { phase: 'failed' };
  }
}

function afterAnswer(
  state: Extract<DirectCallState, { phase: 'ringing' }>,
  call: ActiveCall | null,
): DirectCallState {
  if (call?.room_code === state.room)
    return call.status === 'accepted'
      ? { phase: 'connecting', room: state.room }
      : { ...state, isKnown: true, misses: 0 };
  if (!state.isKnown) return state;
  const misses = state.misses + 1;
  return misses < MOST_MISSES ? { ...state, misses } : { phase: 'ended' };
}
