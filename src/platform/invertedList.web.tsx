import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

/** What a line is worth to a wheel that counts in lines. */
const LINE = 20;

/**
 * The head of an inverted FlashList. In the browser such a list needs two corrections, which are made
 * from here because this part is laid out just before the list measures itself:
 *
 * - The list takes the place of its first row from the screen, where everything is turned over, and
 *   then looks for its rows in the wrong place. Can go as soon as the library measures without the
 *   turn (it doesn't in 2.3).
 * - Browsers turn over the way of the wheel, but not that of a finger.
 */
export function InvertedListHead() {
  const head = useRef<ComponentRef<typeof View>>(null);
  useLayoutEffect(() => {
    const frame = (head.current as unknown as Element).parentElement;
    const start = frame?.nextElementSibling;
    const scroller = frame?.parentElement?.parentElement;
    if (!start || !scroller) return;

    start.getBoundingClientRect = () => {
      const { left, bottom, width, height } = Element.prototype.getBoundingClientRect.call(start);
      const list = scroller.getBoundingClientRect();
      return new DOMRect(left, list.top + list.bottom - bottom, width, height);
    };

    const turn = (event: WheelEvent) => {
      // With Ctrl the wheel changes the page's size.
      if (event.ctrlKey) return;
      event.preventDefault();
      const isInLines = event.deltaMode === WheelEvent.DOM_DELTA_LINE;
      scroller.scrollTop -= event.deltaY * (isInLines ? LINE : 1);
    };
    scroller.addEventListener('wheel', turn, { passive: false });
    return () => scroller.removeEventListener('wheel', turn);
  }, []);
  return <View ref={head} />;
}
