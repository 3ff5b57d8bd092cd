import { existsSync, globSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import type { Section } from '../../src/i18n/catalogues/section.ts';
import { ROOT, write } from './output.ts';

const LANGUAGES = ['en', 'fr', 'de', 'it', 'es'];

const VERSIONS = {
  common: '1.0.0',
  settings: '1.1.0',
  auth: '2.0.0',
  screens: '1.0.0',
  wallet: '1.1.0',
  vayLive: '1.0.0',
};

type Namespace = keyof typeof VERSIONS;

/** The sign-in screens need the first file only; the rest loads while the person signs in. */
const FILES: Record<string, Namespace[]> = {
  start: ['common', 'auth'],
  rest: ['settings', 'screens', 'wallet', 'vayLive'],
};

/** The table whose texts stand at the top of their namespace instead of in a section. */
const TOP_LEVEL = 'general';

/** French sets blanks around its marks: no line may end in a lone "«" or begin with a "?". */
const typeset = (text: string, language: string) =>
  language === 'fr' ? text.replace(/(?<=«) | (?=[»?!:;])/g, '\u00a0') : text;

type Node = { [key: string]: string | Node };

export async function makeCatalogues() {
  const keys: string[] = [];
  const trees = new Map<string, Node>();
  for (const namespace of Object.keys(VERSIONS) as Namespace[]) {
    for (const language of LANGUAGES)
      trees.set(`${language}/${namespace}`, {
        _meta: { namespace, language, version: VERSIONS[namespace] },
      });
    for (const { section, texts } of await readTables(namespace))
      for (const [path, row] of Object.entries(texts)) {
        const fullPath = section === TOP_LEVEL ? path : `${section}.${path}`;
        keys.push(`${namespace}.${fullPath}`);
        for (const [index, language] of LANGUAGES.entries())
          put(
            trees.get(`${language}/${namespace}`) as Node,
            fullPath,
            typeset(row[index] as string, language),
          );
      }
  }

  for (const language of LANGUAGES)
    for (const [file, namespaces] of Object.entries(FILES)) {
      const content = Object.fromEntries(
        namespaces.map((namespace) => [namespace, trees.get(`${language}/${namespace}`)]),
      );
      write(
        `catalogues/${language}/${file}.ts`,
        `export const catalogues: Record<string, Record<string, unknown>> = ${JSON.stringify(content, null, 1)};\n`,
      );
    }
  write(
    'catalogues/keys.ts',
    `export type TextKey =\n${keys.map((key) => `  | ${JSON.stringify(key)}`).join('\n') || '  never'};\n`,
  );
}

async function readTables(namespace: string) {
  const folder = join(ROOT, 'src', 'i18n', 'catalogues', namespace);
  if (!existsSync(folder)) return [];
  const files = globSync('*.ts', { cwd: folder }).filter((file) => !file.endsWith('.test.ts'));
  return Promise.all(
    files.sort().map(async (file) => {
      const section = basename(file, '.ts');
      const exported = (await import(join(folder, file))) as Record<string, Section>;
      const texts = exported[section];
      if (!texts) throw new Error(`${basename(dirname(file))}/${file} exports no "${section}"`);
      return { section, texts };
    }),
  );
}

function put(tree: Node, path: string, text: string) {
  const segments = path.split('.');
  const last = segments.pop() as string;
  let node = tree;
  for (const segment of segments) {
    node[segment] ??= {};
    const next = node[segment];
    if (typeof next === 'string') throw new Error(`"${path}" stands below a text`);
    node = next;
  }
  if (node[last] !== undefined) throw new Error(`"${path}" is there twice`);
  node[last] = text;
}
