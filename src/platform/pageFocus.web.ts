const APP = 'Vaylo';

/** What had the focus when its screen was covered, by the screen's heading. */
const places = new WeakMap<HTMLElement, HTMLElement>();
let shown: HTMLElement | undefined;
let hasEntered = false;

/** The browser takes the focus from what has been covered only at its next drawing. */
function leave(heading: HTMLElement) {
  const { activeElement } = document;
  if (activeElement instanceof HTMLElement && activeElement !== document.body)
    places.set(heading, activeElement);
  shown = undefined;
  document.title = APP;
}

/**
 * Names the browser's page after the screen that has come into view and moves the focus there: to
 * its heading, or to where it was before another screen lay above. Answers what to call on leaving.
 */
export function enterPage(title: string, heading: unknown): () => void {
  if (!(heading instanceof HTMLElement)) return () => {};
  if (shown) leave(shown);
  shown = heading;
  document.title = title ? `${title} – ${APP}` : APP;
  // What the browser has just opened is read from its start anyway. A focus would have it laid out
  // once more before anything shows.
  const isFirst = !hasEntered;
  hasEntered = true;
  if (!isFirst && !document.activeElement?.matches('input, textarea, [aria-modal] *')) {
    const place = places.get(heading);
    (place?.isConnected ? place : heading).focus({ preventScroll: true });
  }
  return () => {
    // The next screen may have come first.
    if (shown === heading) leave(heading);
  };
}
