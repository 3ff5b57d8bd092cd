import { createHash } from 'node:crypto';
import { cpSync, existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from './output.ts';

/**
 * Chromium then compiles the script beside the download instead of while it runs: a quarter less work
 * for the page's own thread, for half a megabyte of memory. Only the first script is worth that.
 */
const COMPILE_AT_ONCE = '//# allFunctionsCalledOnLoad\n';

/** Finishes the exported page and its first script. */
export function finishPage(folder: string) {
  const file = join(folder, 'index.html');
  const page = readFileSync(file, 'utf8').replace(
    /\/assets\/([\w@./-]+)\.(\w+)/g,
    (_address, name: string, type: string) => addAsset(folder, name, type),
  );
  writeFileSync(file, page);

  const [, script = ''] = /src="([^"]+\/index-\w+\.js)"/.exec(page) ?? [];
  writeFileSync(join(folder, script), COMPILE_AT_ONCE + readFileSync(join(folder, script), 'utf8'));
}

/**
 * The page calls files of the project as the development server does. In a build their names carry
 * their content's hash, so that browsers may keep them for good; where the app uses the same
 * file, it is called the same.
 */
function addAsset(folder: string, name: string, type: string) {
  const source = join(ROOT, `${name}.${type}`);
  const hash = createHash('md5').update(readFileSync(source)).digest('hex');
  const address = `/assets/${name}.${hash}.${type}`;
  if (!existsSync(join(folder, address))) cpSync(source, join(folder, address));
  return address;
}
