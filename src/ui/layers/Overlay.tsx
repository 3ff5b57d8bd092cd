import { Fragment, type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';

type Entry = { key: number; content: ReactNode };

let entries: Entry[] = [];
let lastKey = 0;
const listeners = new Set<() => void>();

function show(next: Entry[]) {
  entries = next;
  for (const listener of listeners) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/**
 * Draws its content above every screen, wherever it stands itself. Touches go through to the app
 * where the content lets them; a `Layer` takes them all.
 */
export function Overlay({ children }: { children: ReactNode }) {
  const [key] = useState(() => ++lastKey);
  useEffect(() => {
    const entry = { key, content: children };
    const isNew = entries.every((other) => other.key !== key);
    show(isNew ? [...entries, entry] : entries.map((other) => (other.key === key ? entry : other)));
  }, [key, children]);
  useEffect(() => () => show(entries.filter((other) => other.key !== key)), [key]);
  return null;
}

/** Stands once in the app, after its screens. */
export function OverlayHost() {
  const shown = useSyncExternalStore(subscribe, () => entries);
  return shown.map(({ key, content }) => <Fragment key={key}>{content}</Fragment>);
}
