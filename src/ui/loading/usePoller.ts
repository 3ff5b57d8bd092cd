import { useEffect, useEffectEvent } from 'react';

/**
 * Calls `poll` at once and then every `everyMs` while `isActive`. A round is skipped while the one
 * before still runs; `isCurrent` tells a late answer that polling has stopped meanwhile.
 */
export function usePoller(
  poll: (isCurrent: () => boolean) => Promise<unknown>,
  everyMs: number,
  isActive = true,
) {
  const latestPoll = useEffectEvent(poll);
  useEffect(() => {
    if (!isActive) return;
    let isRunning = false;
    let isStopped = false;
    const round = async () => {
      if (isRunning) return;
      isRunning = true;
      // A failed round is followed by the next one; whoever polls shows failures by itself.
      await latestPoll(() => !isStopped).catch(() => {});
      isRunning = false;
    };
    void round();
    const timer = setInterval(round, everyMs);
    return () => {
      isStopped = true;
      clearInterval(timer);
    };
  }, [everyMs, isActive]);
}
