import { useEffect, useRef, useState } from 'react';
import { NoAnswerError } from '../../platform/http';
import { newKey } from '../../platform/newKey';
import type { CallOptions } from '../../server/client';
import { published } from '../published';

/**
 * Sends a draft. A second press while it is on its way does nothing; and a draft whose answer got
 * lost goes out under the same key when it is sent again unchanged, so that it isn't posted twice.
 */
export function usePublishing() {
  const running = useRef<AbortController>(null);
  const press = useRef({ key: '', draft: '' });
  const [share, setShare] = useState<number | null>(null);
  useEffect(() => () => running.current?.abort(), []);

  /** `draft` is a text that differs where the draft does. Answers whether it was posted. */
  const publish = async (draft: string, send: (options: CallOptions) => Promise<unknown>) => {
    if (running.current) return false;
    const request = new AbortController();
    running.current = request;
    if (press.current.draft !== draft) press.current = { key: newKey(), draft };
    setShare(0);
    try {
      await send({ key: press.current.key, signal: request.signal, onProgress: setShare });
      published.tell();
      return true;
    } catch (failure) {
      if (request.signal.aborted) return false;
      // A refusal was the answer to this press; the next one is asked anew.
      const isLost = failure instanceof Error && failure.cause instanceof NoAnswerError;
      if (!isLost) press.current = { key: '', draft: '' };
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
