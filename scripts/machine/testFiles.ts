import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from '../make/output.ts';

/** Test files by the program that runs them. */
const FILES = {
  unit: '{src,backend,scripts}/**/*.test.{ts,tsx}',
  phone: 'phone/**/*.test.ts',
  browser: 'e2e/**/*.test.ts',
};

/** What a test or a group of them is called: the text that a call at a line's start begins with. */
const NAME = /^\s*(?!jest)[\w.]+\(\s*(['"`])(.+?)\1,/gm;

/** The files that have one of these words in their path or in a test's name; all without a word. */
export function findTests(kind: keyof typeof FILES, words: string[]): string[] {
  const files = globSync(FILES[kind], { cwd: ROOT }).sort();
  const has = (text: string) =>
    words.some((word) => text.toLowerCase().includes(word.toLowerCase()));
  return files.filter(
    (file) =>
      !words.length ||
      has(file) ||
      [...readFileSync(join(ROOT, file), 'utf8').matchAll(NAME)].some(([, , name = '']) =>
        has(name),
      ),
  );
}
