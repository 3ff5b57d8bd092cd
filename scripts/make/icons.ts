import { globSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { ROOT, write } from './output.ts';

const FONT_FOLDER = join(
  ROOT,
  'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons',
);

/** What the first screens draw; browsers load these glyphs alone until others are shown. */
const FIRST_SCREENS = 'src/{auth,ui}/**/*.{ts,tsx}';

type Glyphs = Record<string, number>;

/**
 * The whole icon font weighs 390 kB and its table of names 50 kB. The app gets the glyphs whose
 * names stand in its source as quoted words; a name put together at run time isn't found.
 */
export async function makeIcons() {
  const all = JSON.parse(
    readFileSync(join(FONT_FOLDER, 'glyphmaps/Ionicons.json'), 'utf8'),
  ) as Glyphs;
  const used = findGlyphs('src/**/*.{ts,tsx}', all);
  const first = Object.values(findGlyphs(FIRST_SCREENS, all));
  const rest = Object.values(used).filter((code) => !first.includes(code));

  write(
    'icons/names.ts',
    `export type IconName =\n${Object.keys(all)
      .map((name) => `  | '${name}'`)
      .join('\n')};\n`,
  );
  write(
    'icons/glyphs.ts',
    `export const glyphs: Record<string, number> = ${JSON.stringify(used, null, 1)};\n`,
  );
  write('icons/icons.ttf', await subset(Object.values(used), 'sfnt'));
  write('icons/first.woff2', await subset(first, 'woff2'));
  write('icons/rest.woff2', await subset(rest, 'woff2'));
  write(
    'icons/browserFonts.ts',
    `export const browserFonts: { file: string; unicodeRange: string }[] = [
  { file: require('./first.woff2'), unicodeRange: '${toRange(first)}' },
  { file: require('./rest.woff2'), unicodeRange: '${toRange(rest)}' },
];\n`,
  );
}

const toRange = (codes: number[]) => codes.map((code) => `U+${code.toString(16)}`).join();

function findGlyphs(pattern: string, all: Glyphs): Glyphs {
  const names = new Set<string>();
  const files = globSync(pattern, {
    cwd: ROOT,
    exclude: ['src/built/**', 'src/i18n/catalogues/**'],
  });
  for (const file of files)
    for (const [, word = ''] of readFileSync(join(ROOT, file), 'utf8').matchAll(
      /['"`]([a-z0-9-]+)['"`]/g,
    ))
      if (Object.hasOwn(all, word)) names.add(word);
  return Object.fromEntries([...names].sort().map((name) => [name, all[name] as number]));
}

function subset(codes: number[], targetFormat: 'sfnt' | 'woff2'): Promise<Buffer> {
  const subsetFont = createRequire(import.meta.url)('subset-font') as (
    font: Buffer,
    text: string,
    options: { targetFormat: typeof targetFormat },
  ) => Promise<Buffer>;
  const font = readFileSync(join(FONT_FOLDER, 'Fonts/Ionicons.ttf'));
  return subsetFont(font, String.fromCodePoint(...codes), { targetFormat });
}
