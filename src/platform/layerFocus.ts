/** See the browser's twin; a phone's closing layer leaves the focus alone. */
export function freeFocus(): () => void {
  return () => {};
}
