import { globSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { ROOT, write } from './output.ts';

const FONT_FOLDER = join(
  ROOT,
  'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons',
);

/**
 * The whole icon font weighs 390 kB and its table of names 50 kB. The app gets the glyphs whose
 * names stand in its source as quoted words; a name put together at run time isn't found.
 */
export async function makeIcons() {
  const all = JSON.parse(
    readFileSync(join(FONT_FOLDER, 'glyphmaps/Ionicons.json'), 'utf8'),
  ) as Record<string, number>;
  const used = findWords().filter((word) => Object.hasOwn(all, word));
  const glyphs = Object.fromEntries(used.map((name) => [name, all[name] as number]));

  write(
    'icons/names.ts',
    `export type IconName =\n${Object.keys(all)
      .map((name) => `  | '${name}'`)
      .join('\n')};\n`,
  );
  write(
    'icons/glyphs.ts',
    `export const glyphs: Record<string, number> = ${JSON.stringify(glyphs, null, 1)};\n`,
  );

  const subsetFont = createRequire(import.meta.url)('subset-font') as (
    font: Buffer,
    text: string,
    options: { targetFormat: 'sfnt' | 'woff2' },
  ) => Promise<Buffer>;
  const font = readFileSync(join(FONT_FOLDER, 'Fonts/Ionicons.ttf'));
  const text = String.fromCodePoint(...Object.values(glyphs));
  write('icons/icons.ttf', await subsetFont(font, text, { targetFormat: 'sfnt' }));
  write('icons/icons.woff2', await subsetFont(font, text, { targetFormat: 'woff2' }));
}

function findWords(): string[] {
  const words = new Set<string>();
  const files = globSync('src/**/*.{ts,tsx}', {
    cwd: ROOT,
    exclude: ['src/built/**', 'src/i18n/catalogues/**'],
  });
  for (const file of files)
    for (const [, word] of readFileSync(join(ROOT, file), 'utf8').matchAll(
      /['"`]([a-z0-9-]+)['"`]/g,
    ))
      words.add(word as string);
  return [...words].sort();
}
