import { useState } from 'react';
import { useLatest } from '../../ui/loading/useLatest';
import { usePoller } from '../../ui/loading/usePoller';
import { type Discovered, LiveApi } from '../LiveApi';

const EVERY_MS = 15_000;

/** The lives that are on, read anew again and again while the screen is there. */
export function useLives() {
  const latest = useLatest();
  const [lives, setLives] = useState<Discovered | null>(null);
  const [hasFailed, setFailed] = useState(false);
  const [isRefreshing, setRefreshing] = useState(false);

  const load = async () => {
    const isCurrent = latest.begin();
    try {
      const found = await LiveApi.discover();
      if (!isCurrent()) return;
      setLives(found);
      setFailed(false);
    } catch (error) {
      console.error('[VayLive] Fetch error:', error);
      if (isCurrent()) setFailed(true);
    }
  };
  usePoller(load, EVERY_MS);

  const refresh = async () => {
    setRefreshing(true);
    await load();
    setRefreshing(false);
  };
  return { lives, hasFailed, isRefreshing, refresh };
}
