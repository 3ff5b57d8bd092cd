const SUPPRESSION_MS = 2000;

const listeners = new Set<() => void>();
let end: ReturnType<typeof setTimeout> | undefined;

const tell = () => {
  for (const listener of listeners) listener();
};

/** Keeps the footer away for two seconds from now on. */
export function suppressFooter() {
  clearTimeout(end);
  end = setTimeout(() => {
    end = undefined;
    tell();
  }, SUPPRESSION_MS);
  tell();
}

export const isDeepLinkSuppressingFooter = () => end !== undefined;

/**
 * Calls back when the footer has to go and when it may return; answers how to stop. Made for
 * `useSyncExternalStore(onFooterSuppression, isDeepLinkSuppressingFooter)`.
 */
export function onFooterSuppression(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
