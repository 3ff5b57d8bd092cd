/** Calls back with each key that is pressed while no field has the focus; answers how to stop. */
export function onTypedKey(callback: (key: string) => void): () => void {
  const listen = (event: KeyboardEvent) => {
    const isForApp = !event.ctrlKey && !event.metaKey && !event.altKey && !event.repeat;
    if (isForApp && !document.activeElement?.matches('input, textarea')) callback(event.key);
  };
  window.addEventListener('keydown', listen);
  return () => window.removeEventListener('keydown', listen);
}
