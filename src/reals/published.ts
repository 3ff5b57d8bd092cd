/** Tells the feed that the person has posted something, so that they find it there. */
const listeners = new Set<() => void>();

export const published = {
  tell: () => {
    for (const listener of listeners) listener();
  },
  subscribe: (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
