import { takeLaunchLink } from './launchAddress';

/**
 * The browser's back button as a back action. The app never puts its screens into the address bar
 * (their parameters hold sign-in tokens), so one spare history entry stands in front of the page:
 * going back from it asks the handlers, and is put back when one of them took the action. When none
 * did, the browser goes on to the page before.
 */
const SPARE = 'vaylo-back';
const handlers: (() => boolean)[] = [];
/** Those of panels inside a screen, which Escape closes too. Layers have an Escape of their own. */
const panels = new Set<() => boolean>();

const addSpareEntry = () => {
  takeLaunchLink();
  if (window.history.state !== SPARE) window.history.pushState(SPARE, '');
};

window.addEventListener('popstate', () => {
  const taken = [...handlers].reverse().some((handler) => handler());
  if (taken) addSpareEntry();
  else window.history.back();
});

document.addEventListener('keyup', ({ key }) => {
  if (key !== 'Escape' || document.querySelector('[aria-modal][role="dialog"]')) return;
  handlers.findLast((handler) => panels.has(handler))?.();
});

export function onBackAction(handler: () => boolean, isPanel = false): () => void {
  if (isPanel) panels.add(handler);
  handlers.push(handler);
  addSpareEntry();
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
    panels.delete(handler);
  };
}
