/** A field takes its own keys, and an open dialog lets none through to what lies behind it. */
const isTaken = () =>
  !!document.activeElement?.matches('input, textarea') ||
  !!document.querySelector('[aria-modal="true"]');

/** Calls back with each key that is pressed for the page itself; answers how to stop. */
export function onTypedKey(callback: (key: string) => void): () => void {
  const listen = (event: KeyboardEvent) => {
    const isForApp = !event.ctrlKey && !event.metaKey && !event.altKey && !event.repeat;
    if (isForApp && !isTaken()) callback(event.key);
  };
  window.addEventListener('keydown', listen);
  return () => window.removeEventListener('keydown', listen);
}
