import { globSync } from 'node:fs';
import { basename, join } from 'node:path';
import type { Section } from './section';

const tables = globSync('*/*.ts', { cwd: __dirname }).map((file) => {
  const section = basename(file, '.ts');
  return [file, require(join(__dirname, file))[section] as Section] as const;
});

/** Whatever a screen puts in: "{{name}}", or "{name}" where the screen does it itself. */
const marks = (text: string) => (text.match(/\{+\w+\}+/g) ?? []).sort().join(' ');

test('every text stands there in five languages, with the same marks to fill in', () => {
  const faults = tables.flatMap(([file, section]) =>
    Object.entries(section).flatMap(([key, texts]) => {
      const isComplete = texts.length === 5 && texts.every((text) => text.trim());
      const isOneLine = !texts.some((text) => /[\n\t]/.test(text));
      const hasSameMarks = new Set(texts.map(marks)).size === 1;
      return isComplete && isOneLine && hasSameMarks ? [] : [`${file} ${key}`];
    }),
  );
  expect(tables.length).toBeGreaterThan(70);
  expect(faults).toEqual([]);
});

test('Italian and Spanish sign-in texts keep to plain letters', () => {
  const faults = tables
    .filter(([file]) => file.startsWith('auth/'))
    .flatMap(([, section]) => Object.values(section).flatMap(([, , , it, es]) => [it, es]))
    .filter((text) => /[^ -~]/.test(text));
  expect(faults).toEqual([]);
});
