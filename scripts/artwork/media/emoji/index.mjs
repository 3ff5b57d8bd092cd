import { inParallel, saveDrawing, saveJson } from '../output.mjs';
import { animals } from './animals.mjs';
import { packs } from './characters.mjs';
import { faces } from './faces.mjs';
import { gestures } from './hands.mjs';
import { celebration, food, love } from './things.mjs';

const languages = ['en', 'fr', 'de', 'it', 'es'];
const perLanguage = (text) =>
  Object.fromEntries(text.split('|').map((part, i) => [languages[i], part]));

const categories = [
  ['faces', 'Faces|Visages|Gesichter|Faccine|Caras', faces],
  ['love', 'Love|Amour|Liebe|Amore|Amor', love],
  ['gestures', 'Gestures|Gestes|Gesten|Gesti|Gestos', gestures],
  ['animals', 'Animals|Animaux|Tiere|Animali|Animales', animals],
  ['food', 'Food|Repas|Essen|Cibo|Comida', food],
  ['celebration', 'Celebration|Fête|Feier|Festa|Fiesta', celebration],
];

export async function makeEmoji() {
  const drawings = [];
  const add = (category, prefix, type, pack, entries) => {
    for (const [name, svg, words] of entries) {
      const id = `${prefix}-${name}`;
      const search = Object.fromEntries(
        Object.entries(perLanguage(words)).map(([language, text]) => [language, text.split(' ')]),
      );
      // The address goes into message tokens, which end at the first "]" and count towards the message's length.
      drawings.push({
        svg,
        record: {
          id,
          file: `${id}.webp`,
          url: `/emoji/${id}.webp`,
          name: name.replaceAll('-', ' '),
          category,
          type,
          pack,
          words: search,
        },
      });
    }
  };
  for (const [category, , entries] of categories)
    add(category, category, 'standard', null, entries);
  for (const pack of packs)
    add(pack.category, pack.pack_name, 'purchased', pack.pack_name, pack.entries);

  await inParallel(drawings, ({ svg, record }) =>
    saveDrawing(`emoji/${record.file}`, svg, { size: 128 }),
  );
  await saveJson('emoji/emojis.json', {
    categories: categories.map(([id, names]) => ({
      id,
      name: perLanguage(names).en,
      names: perLanguage(names),
    })),
    packs: packs.map(({ pack_name, pack_label }) => ({ pack_name, pack_label })),
    emojis: drawings.map(({ record }) => record),
  });
}
