import type { KeyValueStore } from './facilities';

// Asynchronous like the phone's store, so that a browser that refuses storage rejects the promise
// instead of throwing at the caller.
export const keyValueStore: KeyValueStore = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
  removeAll: async () => localStorage.clear(),
};
