// Puts the shop's category pictures together from the goods that it sells, and draws the coin:
//   node scripts/artwork/store.mjs
import { readFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';

const root = new URL('../../', import.meta.url);
const path = (name) => fileURLToPath(new URL(name, root));
const goods = (name) => path(`backend/media/store/${name}.webp`);
const emoji = (name) => path(`backend/media/emoji/${name}.webp`);

const WIDTH = 1240;
const HEIGHT = 420;

const field = (from, to, more = '') =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}"><defs><linearGradient id="f" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect width="100%" height="100%" fill="url(#f)"/>${more}</svg>`,
  );

/** Something on its place: its middle, its width, and how far it is turned. */
async function piece(file, x, y, width, turn = 0) {
  const input = await sharp(file)
    .resize(width)
    .rotate(turn, { background: '#0000' })
    .png()
    .toBuffer({ resolveWithObject: true });
  const left = Math.round(x - input.info.width / 2);
  const top = Math.round(y - input.info.height / 2);
  // A picture may reach over the edge, which the library doesn't allow by itself.
  const cut = {
    left: Math.max(0, -left),
    top: Math.max(0, -top),
    width: Math.min(input.info.width, WIDTH - left) - Math.max(0, -left),
    height: Math.min(input.info.height, HEIGHT - top) - Math.max(0, -top),
  };
  return {
    input: await sharp(input.data).extract(cut).toBuffer(),
    left: Math.max(0, left),
    top: Math.max(0, top),
  };
}

/** Pictures side by side, cut at a slant. */
async function strips(files) {
  const step = WIDTH / files.length;
  const slant = 84;
  return Promise.all(
    files.map(async (file, place) => {
      const left = Math.max(0, Math.round(place * step - (place ? slant / 2 : 0)));
      const width = Math.min(WIDTH - left, Math.round(step + slant));
      const isFirst = place === 0;
      const isLast = place === files.length - 1;
      const shape = `M${isFirst ? 0 : slant + 6} 0H${isLast ? width : width - 6}L${isLast ? width : width - slant - 6} ${HEIGHT}H0Z`;
      const mask = Buffer.from(
        `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${HEIGHT}"><path d="${shape}" fill="#fff"/></svg>`,
      );
      const input = await sharp(file)
        .resize(width, HEIGHT, { fit: 'cover' })
        .composite([{ input: mask, blend: 'dest-in' }])
        .png()
        .toBuffer();
      return { input, left, top: 0 };
    }),
  );
}

const awning = (colour) =>
  Array.from({ length: 11 }, (_, place) => {
    const x = place * 124 - 62;
    return `<path d="M${x} 0h124v50a62 62 0 0 1-124 0z" fill="${place % 2 ? '#f4f6fb' : colour}"/>`;
  }).join('');

async function save(name, background, pieces) {
  const { size } = await sharp(background)
    .composite(pieces)
    .webp({ quality: 82 })
    .toFile(path(`assets/images/store/${name}.webp`));
  console.log(`${(size / 1000).toFixed(1).padStart(7)} kB  ${name}`);
}

await save(
  'masks',
  field('#2a1468', '#b0357f'),
  await Promise.all([
    piece(goods('mask-fox'), 200, 205, 330),
    piece(goods('mask-aviator'), 415, 350, 200, 8),
    piece(goods('mask-visor'), 800, 350, 240, -6),
    piece(goods('mask-venetian'), 1040, 190, 340, 6),
  ]),
);
await save(
  'backgrounds',
  field('#0b0e16', '#0b0e16'),
  await strips(['peaks', 'loft', 'sunset', 'aurora'].map((name) => goods(`background-${name}`))),
);
await save(
  'emoji',
  field('#163a86', '#4e8cff', awning('#c9a24b')),
  await Promise.all([
    piece(emoji('nova-happy'), 130, 240, 220, -8),
    piece(emoji('ember-laugh'), 300, 165, 150, 10),
    piece(emoji('love-red'), 310, 340, 120, -10),
    piece(emoji('pip-star'), 935, 165, 150, -8),
    piece(emoji('luna-love'), 1100, 240, 220, 8),
    piece(emoji('celebration-party-popper'), 930, 345, 130, 0),
  ]),
);
await save(
  'themes',
  field('#0b0e16', '#0b0e16'),
  await strips(['synth', 'paper', 'deep'].map((name) => goods(`theme-${name}`))),
);
await save(
  'market',
  await sharp(path('assets/source/store/market.svg'), { density: 220 })
    .resize(WIDTH, HEIGHT, { fit: 'cover' })
    .png()
    .toBuffer(),
  [],
);

const mark = await readFile(path('assets/source/mark.svg'), 'utf8');
const bird = (fill) =>
  [...mark.matchAll(/ d="([^"]+)"/g)].map(([, d]) => `<path d="${d}" fill="${fill}"/>`).join('');

const gold = `<linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="#fbeebf"/><stop offset=".45" stop-color="#d4af37"/><stop offset="1" stop-color="#8a6414"/></linearGradient>`;
const coin = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240"><defs>${gold}<linearGradient id="i" x1="1" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#f3d98a"/><stop offset="1" stop-color="#b98a24"/></linearGradient></defs><circle cx="120" cy="120" r="120" fill="url(#g)"/><circle cx="120" cy="120" r="101" fill="url(#i)"/><circle cx="120" cy="120" r="101" fill="none" stroke="#fff3c4" stroke-opacity=".5" stroke-width="3"/><g transform="translate(56 58) scale(.63)">${bird('#6b4a0c')}</g></svg>`;
await sharp(Buffer.from(coin), { density: 144 })
  .resize(360)
  .webp({ quality: 86 })
  .toFile(path('assets/images/store/coin.webp'));

const fading = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 206 192"><defs><linearGradient id="f" gradientUnits="userSpaceOnUse" x1="150" y1="10" x2="60" y2="190"><stop offset="0" stop-color="#d4af37" stop-opacity=".75"/><stop offset="1" stop-color="#d4af37" stop-opacity="0"/></linearGradient></defs>${bird('url(#f)')}</svg>`;
await sharp(Buffer.from(fading), { density: 144 })
  .resize(288)
  .webp({ quality: 86 })
  .toFile(path('assets/images/store/bird.webp'));
