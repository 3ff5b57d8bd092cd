import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

export const ROOT = join(import.meta.dirname, '..', '..');
const BUILT = join(ROOT, 'src', 'built');

/** Writes a generated file, unless it stands there already. */
export function write(path: string, content: string | Uint8Array) {
  const file = join(BUILT, path);
  const bytes = Buffer.from(content as string);
  if (existsSync(file) && readFileSync(file).equals(bytes)) return;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, bytes);
}
