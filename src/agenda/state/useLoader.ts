import { startTransition, useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { useLatest } from '../../ui/loading/useLatest';

export type Loaded<Value> = {
  value: Value;
  /** Nothing to show yet. Loading again what is there shows no sign. */
  isLoading: boolean;
  hasFailed: boolean;
  /** Stays the same function. */
  reload: () => void;
};

type Options = {
  /** Shows on what was there until something else has come, and after a failure. */
  isKept?: boolean;
};

/**
 * Loads what belongs to `key` (a day, a month, a filter), anew whenever it changes; nothing while
 * it is empty. Whatever order
 * the answers come in, the latest request wins. `first` has to stay the same value.
 */
export function useLoader<Value>(
  key: string,
  load: (key: string) => Promise<Value>,
  first: Value,
  { isKept = false }: Options = {},
): Loaded<Value> {
  const latest = useLatest();
  const [round, setRound] = useState(0);
  const [last, setLast] = useState({ key: '', round: -1, value: first, hasFailed: false });
  const ask = useEffectEvent(load);

  useEffect(() => {
    const isLatest = latest.begin();
    if (!key) return;
    ask(key).then(
      // Drawn in slices: a month full of appointments must not hold up a touch.
      (value) =>
        isLatest() && startTransition(() => setLast({ key, round, value, hasFailed: false })),
      () =>
        isLatest() &&
        setLast((before) => ({
          key,
          round,
          value: isKept ? before.value : first,
          hasFailed: true,
        })),
    );
  }, [key, round, latest, first, isKept]);

  const isOther = !!key && last.key !== key;
  const isRetry = last.hasFailed && last.round !== round;
  const value = isOther && !isKept ? first : last.value;
  const isLoading = isOther || isRetry;
  const hasFailed = !isLoading && last.hasFailed;
  const reload = useCallback(() => setRound((one) => one + 1), []);
  return useMemo(
    () => ({ value, isLoading, hasFailed, reload }),
    [value, isLoading, hasFailed, reload],
  );
}
