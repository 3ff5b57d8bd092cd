import { useEffect, useState } from 'react';
import { keyValueStore } from '../../platform/keyValueStore';
import { parseSlots, type Slots } from './shortcuts';

const STORAGE_KEY = 'vay_plus_shortcuts_v1';

/** The person's shortcut slots. A change holds at once; storing it is not waited for. */
export function useShortcuts(): [Slots, (slots: Slots) => void] {
  const [slots, setSlots] = useState<Slots>([]);

  useEffect(() => {
    let isCurrent = true;
    keyValueStore.get(STORAGE_KEY).then(
      (stored) => isCurrent && setSlots(parseSlots(stored)),
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, []);

  const save = (next: Slots) => {
    setSlots(next);
    keyValueStore.set(STORAGE_KEY, JSON.stringify(next)).catch(() => {});
  };
  return [slots, save];
}
