import { useEffect, useReducer } from 'react';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { usePoller } from '../../ui/loading/usePoller';
import { LiveApi } from '../LiveApi';
import { START, view, waitBeforePlayer } from './viewing';

const POLL_MS = 3000;

/** A streamer who is back is seen within seconds, or something is wrong. */
const RESUME_MS = 16_000;

/** What becomes of one live while it is on the screen. */
export function useViewing({ room_code }: LiveRoom, isCurrent: boolean) {
  const [state, see] = useReducer(view, START);
  const { phase, failures } = state;

  usePoller(
    async (isAsked) => {
      try {
        const stats = await LiveApi.roomStats(room_code);
        if (isAsked()) see({ type: 'stats', stats });
      } catch {
        if (isAsked()) see({ type: 'noAnswer' });
      }
    },
    POLL_MS,
    isCurrent && phase !== 'ended',
  );

  const wait = failures ? waitBeforePlayer(state) : 0;
  const waitsForPlayer = isCurrent && failures > 0 && phase !== 'paused' && phase !== 'ended';
  // biome-ignore lint/correctness/useExhaustiveDependencies: each further failure waits anew
  useEffect(() => {
    if (!waitsForPlayer) return;
    const timer = setTimeout(() => see({ type: 'again' }), wait);
    return () => clearTimeout(timer);
  }, [waitsForPlayer, wait, failures]);

  useEffect(() => {
    if (phase !== 'resuming') return;
    const timer = setTimeout(() => see({ type: 'waitedEnough' }), RESUME_MS);
    return () => clearTimeout(timer);
  }, [phase]);

  return { state, see };
}
