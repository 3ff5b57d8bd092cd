/** A keyboard is taller than the browser's own bars, which come and go too. */
const KEYBOARD_HEIGHT = 150;

/** Browsers tell nothing of their keyboard, but the page shrinks by it while a field has the focus. */
export function onKeyboard(callback: (isShown: boolean) => void): () => void {
  let fullHeight = window.innerHeight;
  let isShown = false;
  const measure = () => {
    const height = window.visualViewport?.height ?? window.innerHeight;
    const isTyping = document.activeElement?.matches('input, textarea') ?? false;
    if (!isTyping) fullHeight = height;
    const next = isTyping && fullHeight - height > KEYBOARD_HEIGHT;
    if (next !== isShown) callback(next);
    isShown = next;
  };
  const viewport = window.visualViewport ?? window;
  viewport.addEventListener('resize', measure);
  return () => viewport.removeEventListener('resize', measure);
}
