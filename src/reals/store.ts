import { useSyncExternalStore } from 'react';

/** A value outside React that parts of a screen watch, each only what it shows. */
export type Store<State> = {
  get: () => State;
  set: (change: Partial<State>) => void;
  subscribe: (listener: () => void) => () => void;
};

export function createStore<State extends object>(initial: State): Store<State> {
  let state = initial;
  const listeners = new Set<() => void>();
  return {
    get: () => state,
    set: (change) => {
      state = { ...state, ...change };
      for (const listener of [...listeners]) listener();
    },
    subscribe: (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

/** `select` picks a value that stays the same while nothing of it changes. */
export const useStore = <State, Value>(store: Store<State>, select: (state: State) => Value) =>
  useSyncExternalStore(store.subscribe, () => select(store.get()));
