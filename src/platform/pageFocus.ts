/** See the browser's twin: a phone's screen reader turns to a new screen by itself. */
export function enterPage(_title: string, _heading: unknown): () => void {
  return () => {};
}
