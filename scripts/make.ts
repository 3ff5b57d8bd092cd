import { makeCatalogues } from './make/catalogues.ts';
import { makeIcons } from './make/icons.ts';

/**
 * Makes the generated files under src/built: the text catalogues and the icon font. Files whose
 * content stays the same are not touched, so that a running development build doesn't reload.
 */
export async function make() {
  await Promise.all([makeCatalogues(), makeIcons()]);
}

if (import.meta.main) await make();
