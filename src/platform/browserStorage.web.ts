/** The folder of the site's private file system that holds copies of the person's PDFs. */
export const KEPT_FILES = 'kept-files';

const removeKeptFiles = async () =>
  (await navigator.storage.getDirectory()).removeEntry(KEPT_FILES, { recursive: true });

/** Empties what the browser keeps for this site besides the key-value store. */
export function clearSessionStorage() {
  // It rejects when nothing was kept, too.
  removeKeptFiles().catch(() => {});
  try {
    sessionStorage.clear();
    void caches.keys().then((names) => Promise.all(names.map((name) => caches.delete(name))));
  } catch {
    // A browser may refuse storage altogether; then there is nothing to empty.
  }
}
