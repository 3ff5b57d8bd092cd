/** The first touch or key on the page: the rest of the app then comes while the person types. */
export function onFirstUse(callback: () => void) {
  const events = ['pointerdown', 'keydown'];
  const begin = () => {
    for (const event of events) window.removeEventListener(event, begin);
    callback();
  };
  for (const event of events) window.addEventListener(event, begin, { passive: true });
}
