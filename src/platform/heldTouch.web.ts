/**
 * Browsers send a finger's click to whatever lies under it when it lifts. A long press that opens a
 * layer would press something there; the click of a finger that is down right now is dropped.
 */
export function endHeldTouch(): () => void {
  const watch = new AbortController();
  const options = { capture: true, passive: false, signal: watch.signal };
  const drop = (event: TouchEvent) => {
    if (event.cancelable) event.preventDefault();
    watch.abort();
  };
  document.addEventListener('touchend', drop, options);
  // A new touch comes first: no finger was down.
  document.addEventListener('touchstart', () => watch.abort(), options);
  return () => watch.abort();
}
