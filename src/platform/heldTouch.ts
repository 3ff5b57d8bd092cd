/** See the browser's twin; a phone gives a touch to nothing but what it began on. */
export function endHeldTouch(): () => void {
  return () => {};
}
