import { rename, rm, stat } from 'node:fs/promises';
import { join } from 'node:path';
import sharp from 'sharp';

/** In pixels. A width that is asked for is rounded up, so that a picture has few copies. */
const WIDTHS = [160, 320, 640, 1280];

const copyOf = (file: string, width: number) => `${file}.${width}.webp`;

/** The names under which smaller copies of a file may lie beside it. */
export const copiesOf = (file: string) => WIDTHS.map((width) => copyOf(file, width));

const exists = (path: string) =>
  stat(path).then(
    () => true,
    () => false,
  );

/**
 * The name of a copy that is at most as wide as asked for, made when it is first needed; the
 * picture's own name where no copy can take its place: moving pictures, and formats that only phones
 * read.
 */
export async function shrink(folder: string, file: string, width: number): Promise<string> {
  const step = WIDTHS.find((one) => one >= width);
  if (!step) return file;
  const name = copyOf(file, step);
  const [original, copy] = [join(folder, file), join(folder, name)];
  if (await exists(copy)) return name;
  const draft = `${copy}.${Math.random().toString(36).slice(2)}`;
  try {
    const picture = sharp(original);
    if (((await picture.metadata()).pages ?? 1) > 1) return file;
    await picture
      .autoOrient()
      .resize({ width: step, withoutEnlargement: true })
      .webp()
      .toFile(draft);
    await rename(draft, copy);
  } catch {
    await rm(draft, { force: true });
    return file;
  }
  // Deleted meanwhile: nothing of it may stay.
  if (!(await exists(original))) await rm(copy, { force: true });
  return name;
}
