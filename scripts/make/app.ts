import { createHash, randomBytes } from 'node:crypto';
import {
  copyFileSync,
  existsSync,
  globSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { run } from '../machine/processes.ts';
import { ROOT } from './output.ts';
import { finishPage } from './page.ts';

/** What the built app depends on. */
const INPUTS = [
  'index.ts',
  'app.json',
  'app.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/make/{app,page}.ts',
  'public/**/*',
  'assets/**/*',
  'src/**/*',
];

const SETTINGS = {
  // Both are marked unstable: the browser tests run on this build. They halve the script that
  // the first screen needs.
  web: { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' },
  android: {},
};

/**
 * QUICK_BUILD=1 leaves out what only makes the browser app smaller: a tenth of the time when most
 * files are as before, for looking at what one works on. Benchmarks and the whole tests go without.
 */
const isQuick = () => !!process.env.QUICK_BUILD;

/** Builds the app into dist/web or dist/android, unless the build there is up to date. */
export async function makeApp(platform: keyof typeof SETTINGS) {
  const folder = join(ROOT, 'dist', platform);
  const stamp = hashInputs();
  if (existsSync(join(folder, '.stamp')) && readFileSync(join(folder, '.stamp'), 'utf8') === stamp)
    return;

  // Built beside the old one and put in its place in one go: a server that runs on the old one,
  // or a second build at the same time, never sees half an app.
  const fresh = `${folder}-${randomBytes(4).toString('hex')}`;
  process.once('exit', () => rmSync(fresh, { recursive: true, force: true }));
  await run('expo', ['export', '--platform', platform, '--output-dir', fresh], {
    CI: '1',
    ...(isQuick() ? {} : SETTINGS[platform]),
  });
  if (platform === 'web') finishPage(fresh);
  if (platform === 'web' && !isQuick()) await compress(fresh, folder);
  writeFileSync(join(fresh, '.stamp'), stamp);
  rmSync(folder, { recursive: true, force: true });
  renameSync(fresh, folder);
}

function hashInputs() {
  const hash = createHash('sha256').update(isQuick() ? 'quick' : '');
  for (const [name, value] of Object.entries(process.env).sort())
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}\0`);
  const files = globSync(INPUTS, { cwd: ROOT, withFileTypes: true })
    .filter((file) => file.isFile() && !/\.test\.tsx?$/.test(file.name))
    .map((file) => join(file.parentPath, file.name));
  for (const file of files.sort()) hash.update(`${file}\0`).update(readFileSync(file));
  return hash.digest('hex');
}

/**
 * The server sends the smaller copy that a browser understands. Those of the build before serve
 * again where the file is the same.
 */
async function compress(folder: string, before: string) {
  const files = globSync('**/*.{js,css,html,json,ttf,svg}', { cwd: folder });
  await Promise.all(
    files.map(async (file) => {
      const path = join(folder, file);
      const content = await readFile(path);
      if (isSame(join(before, file), content)) {
        for (const kind of ['br', 'gz'])
          copyFileSync(join(before, `${file}.${kind}`), `${path}.${kind}`);
        return;
      }
      const params = { [constants.BROTLI_PARAM_QUALITY]: 11 };
      await writeFile(`${path}.br`, await promisify(brotliCompress)(content, { params }));
      await writeFile(`${path}.gz`, await promisify(gzip)(content, { level: 9 }));
    }),
  );
}

/** Names don't tell: a script can change while the hash in its name stays. */
const isSame = (path: string, content: Buffer) =>
  existsSync(`${path}.gz`) && existsSync(`${path}.br`) && readFileSync(path).equals(content);
