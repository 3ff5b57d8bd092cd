/** Empties what the browser keeps for this site besides the key-value store. */
export function clearSessionStorage() {
  try {
    sessionStorage.clear();
    void caches.keys().then((names) => Promise.all(names.map((name) => caches.delete(name))));
  } catch {
    // A browser may refuse storage altogether; then there is nothing to empty.
  }
}
