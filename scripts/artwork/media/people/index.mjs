/*
 * Draws a portrait for each cast entry, plus the plain figure under the name default, and saves
 * them as 512-pixel WebP files.
 */
import { inParallel, saveDrawing } from '../output.mjs';
import { cast } from './cast.mjs';
import { nobody, portrait } from './portrait.mjs';

export async function makePeople() {
  const photos = [
    ...Object.entries(cast).map(([name, person]) => [name, portrait(person)]),
    ['default', nobody],
  ];
  await inParallel(photos, ([name, svg]) =>
    saveDrawing(`profilePhoto/${name}.webp`, svg, { size: 512, quality: 84 }),
  );
}
