import { type RefObject, useCallback, useEffect, useLayoutEffect, useRef } from 'react';

type Part = RefObject<HTMLElement | null>;

/**
 * For a frame that is filled from its lower edge: whatever changes below somebody who reads further
 * up must not move what they read.
 */
export function useKeptPlace(frame: Part, rows: Part) {
  /** A row near the view, and how far it was from the lower end. */
  const anchor = useRef<{ row: HTMLElement; place: number } | null>(null);
  /** On the way to the lower end there is no place to keep. */
  const isRiding = useRef(false);
  const keepPlace = useCallback(() => {
    const view = frame.current;
    const list = rows.current;
    if (!view || !list) return;
    // Counted in the frame as it stands at its lower end: rows above reach out of it.
    const placeOf = (row: HTMLElement) => view.clientHeight - row.offsetTop;
    const held = anchor.current;
    if (view.scrollTop > -1) isRiding.current = false;
    else if (held?.row.isConnected && !isRiding.current) {
      const moved = placeOf(held.row) - held.place;
      // Places are whole points, heights are not.
      if (Math.abs(moved) > 1) view.scrollTop -= moved;
    }
    const row = list.children[list.children.length >> 1];
    anchor.current = row instanceof HTMLElement ? { row, place: placeOf(row) } : null;
  }, [frame, rows]);
  useLayoutEffect(keepPlace);

  useEffect(() => {
    const view = frame.current;
    const stop = () => {
      isRiding.current = false;
    };
    for (const name of ['wheel', 'touchstart'] as const)
      view?.addEventListener(name, stop, { passive: true });
    return () => {
      for (const name of ['wheel', 'touchstart'] as const) view?.removeEventListener(name, stop);
    };
  }, [frame]);

  return {
    /** To be called when rows change their heights without being drawn anew. */
    keepPlace,
    /** Scrolls to the lower end. */
    ride: (behavior: 'smooth' | 'instant') => {
      isRiding.current = true;
      frame.current?.scrollTo({ top: 0, behavior });
    },
  };
}
