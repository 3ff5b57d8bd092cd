import type { RoomStats } from '../../server/contracts/live.ts';

/**
 * One live as its viewer sees it:
 *
 *     playing -- the player fails --> buffering -- a new player plays --> playing
 *        |            ^ in growing steps, until too many failed: ended
 *        |-- the streamer pauses --> paused -- is back --> resuming --> playing
 *        |-- the live is over --> ended
 *
 * Each live has its own record, so nothing of one counts for the next.
 */
export type Viewing = {
  phase: 'playing' | 'buffering' | 'paused' | 'resuming' | 'ended';
  stats: RoomStats | null;
  /** Players that failed in a row. */
  failures: number;
  /** Part of the player's identity: another number is a new player. */
  player: number;
  /** Whether the back end answered last time, and knew the live. */
  isKnown: boolean;
};

export type Seen =
  | { type: 'stats'; stats: RoomStats | null }
  | { type: 'noAnswer' }
  | { type: 'played' }
  | { type: 'failed' }
  | { type: 'again' }
  | { type: 'waitedEnough' };

export const START: Viewing = {
  phase: 'playing',
  stats: null,
  failures: 0,
  player: 0,
  isKnown: true,
};

/** A live that the back end calls running but whose picture never comes is over for its viewers. */
const MOST_FAILURES = 9;

/** How long to wait before the next player; during a resume the picture is expected any moment. */
export const waitBeforePlayer = ({ phase, failures }: Viewing) =>
  phase === 'resuming' ? 1200 : Math.min(1500 * 1.7 ** (failures - 1), 15_000);

function withStats(state: Viewing, stats: RoomStats | null): Viewing {
  if (!stats) return { ...state, phase: 'ended', isKnown: true };
  const next = { ...state, stats, isKnown: true };
  if (stats.paused) return { ...next, phase: 'paused', failures: 0 };
  if (state.phase !== 'paused') return next;
  return { ...next, phase: 'resuming', failures: 0, player: state.player + 1 };
}

export function view(state: Viewing, seen: Seen): Viewing {
  if (state.phase === 'ended') return state;
  switch (seen.type) {
    case 'stats':
      return withStats(state, seen.stats);
    case 'noAnswer':
      return { ...state, isKnown: false };
    case 'played':
      return state.phase === 'paused' ? state : { ...state, phase: 'playing', failures: 0 };
    case 'failed': {
      if (state.phase === 'paused') return state;
      const failures = state.failures + 1;
      if (state.phase === 'resuming') return { ...state, failures };
      const isOver = failures >= MOST_FAILURES && state.isKnown;
      return { ...state, failures, phase: isOver ? 'ended' : 'buffering' };
    }
    case 'again':
      return { ...state, player: state.player + 1 };
    case 'waitedEnough':
      return state.phase === 'resuming' ? { ...state, phase: 'buffering', failures: 1 } : state;
  }
}
