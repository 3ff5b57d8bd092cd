import { inParallel, saveDrawing, saveJson } from '../output.mjs';
import { saveSound } from '../sounds/synth.mjs';
import { categories } from './catalogue.mjs';
import { noises } from './noises.mjs';
import { pictures } from './pictures.mjs';

export async function makeTrolls() {
  await inParallel(Object.entries(pictures), ([name, svg]) =>
    saveDrawing(`troll/pictures/${name}.webp`, svg, { size: 448 }),
  );
  await inParallel(Object.entries(noises), ([name, play]) =>
    saveSound(`troll/sounds/${name}.mp3`, play()),
  );
  // The app's built-in items name these two files without a folder, so they are looked up at the root.
  const plain = ['-c:a', 'pcm_s16le', '-ar', '16000'];
  await saveSound('applause.wav', noises.applause(), plain);
  await saveSound('bell.wav', noises.bell(), plain);
  await saveJson('troll/catalog.json', { categories });
}
