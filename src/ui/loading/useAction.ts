import { useCallback, useRef, useState } from 'react';
import { useI18n } from '../../i18n';
import { failureText } from './failureText';

export type Action<Args extends unknown[]> = {
  /** Answers whether it succeeded; false too for a press that came while it ran. */
  run: (...args: Args) => Promise<boolean>;
  isBusy: boolean;
  /** Why the last run failed, to show where it was pressed. */
  error: string | null;
  clearError: () => void;
};

/**
 * An action that runs once: a second press while it runs does nothing, even before the screen has
 * drawn anew. What it throws becomes `error`, in the failure's own text or else in `failedText`.
 */
export function useAction<Args extends unknown[]>(
  action: (...args: Args) => Promise<unknown>,
  failedText?: string,
): Action<Args> {
  const { t } = useI18n();
  const isRunning = useRef(false);
  const [isBusy, setBusy] = useState(false);
  const [error, setError] = useState<string | null>(null);

  const run = async (...args: Args) => {
    if (isRunning.current) return false;
    isRunning.current = true;
    setBusy(true);
    setError(null);
    let isDone = true;
    try {
      await action(...args);
    } catch (failure) {
      isDone = false;
      setError(failureText(failure, failedText ?? t('common.errors.unknown')));
    }
    isRunning.current = false;
    setBusy(false);
    return isDone;
  };
  return { run, isBusy, error, clearError: useCallback(() => setError(null), []) };
}
