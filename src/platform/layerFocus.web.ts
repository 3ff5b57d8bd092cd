/**
 * In the browser a layer keeps the focus to itself until it has faded out. Whoever taps a field or
 * holds a message meanwhile would lose it to a layer that is already closed, so its watch on the
 * document hears of no focus until the answered function is called.
 */
export function freeFocus(): () => void {
  const watch = new AbortController();
  window.addEventListener('focus', (event) => event.stopPropagation(), {
    capture: true,
    signal: watch.signal,
  });
  return () => watch.abort();
}
