import { useEffect, useRef, useState } from 'react';
import type { CallOptions } from '../../server/client';
import { createPresses } from '../../server/presses';
import { published } from '../published';

/**
 * Sends a draft. A second press while it is on its way does nothing; and a draft whose answer got
 * lost isn't posted twice when it is sent again unchanged.
 */
export function usePublishing() {
  const running = useRef<AbortController>(null);
  const [asPress] = useState(createPresses);
  const [share, setShare] = useState<number | null>(null);
  useEffect(() => () => running.current?.abort(), []);

  /** `draft` is a text that differs where the draft does. Answers whether it was posted. */
  const publish = async (draft: string, send: (options: CallOptions) => Promise<unknown>) => {
    if (running.current) return false;
    const request = new AbortController();
    const { signal } = request;
    running.current = request;
    setShare(0);
    try {
      await asPress(draft, (key) => send({ key, signal, onProgress: setShare }));
      published.tell();
      return true;
    } catch (failure) {
      if (signal.aborted) return false;
      throw failure;
    } finally {
      running.current = null;
      setShare(null);
    }
  };

  return {
    publish,
    /** Takes the draft back while it leaves. */
    cancel: () => running.current?.abort(),
    isSubmitting: share !== null,
    /** How much of the draft has left, from 0 to 1. */
    share: share ?? 0,
  };
}
