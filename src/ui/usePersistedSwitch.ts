import { useCallback, useEffect, useState } from 'react';
import { keyValueStore } from '../platform/keyValueStore';

/** A switch kept under a key as "1" or "0"; an absent key means on. */
export function usePersistedSwitch(key: string): [boolean, (isOn: boolean) => void] {
  const [isOn, setOn] = useState<boolean | null>(null);
  useEffect(() => {
    keyValueStore.get(key).then(
      // A switch flipped before the stored value came stays as flipped.
      (stored) => setOn((current) => current ?? (stored === null || stored === '1')),
      () => {},
    );
  }, [key]);
  const change = useCallback(
    (next: boolean) => {
      setOn(next);
      keyValueStore.set(key, next ? '1' : '0').catch(() => {});
    },
    [key],
  );
  return [isOn ?? true, change];
}
