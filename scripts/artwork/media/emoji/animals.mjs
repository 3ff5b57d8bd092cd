import { gloss, ink, line, oval, picture, shape } from './parts.mjs';

const both = (draw) => `${draw()}<g transform="translate(128 0) scale(-1 1)">${draw()}</g>`;
const eye = (x, y, r = 7) =>
  oval(x, y, r, r * 1.2, ink) + oval(x - r * 0.3, y - r * 0.4, r * 0.36, r * 0.4, '#fff');
const eyePair = (y, gap = 21, r = 7) => eye(64 - gap, y, r) + eye(64 + gap, y, r);
const nose = (y, colour = ink) =>
  shape(`M55 ${y}Q64 ${y - 5} 73 ${y}Q72 ${y + 9} 64 ${y + 10}Q56 ${y + 9} 55 ${y}Z`, colour) +
  oval(60, y + 1.5, 3, 1.6, '#fff', 'opacity=".6"');
const muzzleLine = (y) =>
  line(`M64 ${y}V${y + 4}M50 ${y + 4}Q57 ${y + 13} 64 ${y + 4}Q71 ${y + 13} 78 ${y + 4}`, ink, 4);
const round = (fill, ry = 50) => oval(64, 70, 54, ry, fill) + gloss(48, 38, 24, 10);
const pointedEar = (fill, inner) =>
  shape('M14 62C6 30 12 8 20 8S46 22 54 34Z', fill) +
  shape('M22 46C18 28 20 20 24 20S36 28 42 35Z', inner);
const roundEar = (fill, inner) => oval(24, 32, 20, 20, fill) + oval(25, 34, 11, 11, inner);
const whiskers = both(() => line('M22 80L4 76M22 88L5 92', ink, 3));

const cat =
  both(() => pointedEar('url(#orange)', 'url(#pink)')) +
  round('url(#orange)', 47) +
  line('M64 26V42M50 27L53 40M78 27L75 40', '#B84A0A', 5) +
  oval(64, 92, 24, 16, '#FFF3E2') +
  eyePair(66) +
  nose(80, '#E0567F') +
  muzzleLine(88) +
  whiskers;
const dog =
  round('url(#tan)') +
  both(() => shape('M30 24C8 20 0 46 6 72C10 86 24 86 28 70C31 56 40 38 30 24Z', 'url(#brown)')) +
  oval(84, 62, 18, 20, '#A0643A') +
  oval(64, 92, 28, 20, '#FFF7EA') +
  eyePair(62) +
  nose(78) +
  muzzleLine(87) +
  shape('M57 99H71V108A7 7 0 0 1 57 108Z', '#FF6F7D');
const bear =
  both(() => roundEar('url(#brown)', '#E5B27E')) +
  round('url(#brown)') +
  oval(64, 90, 26, 20, '#F3D3A6') +
  eyePair(64) +
  nose(78) +
  muzzleLine(87);
const panda =
  both(() => oval(24, 32, 19, 19, '#27324B')) +
  round('url(#white)') +
  both(
    () =>
      oval(42, 66, 15, 19, '#27324B', 'transform="rotate(28 42 66)"') +
      oval(44, 64, 6, 7, '#fff') +
      oval(45, 65, 3.5, 4.5, '#0B1020'),
  ) +
  nose(82, '#27324B') +
  muzzleLine(91);
const foxWith = (look) =>
  both(() => pointedEar('url(#orange)', '#5A2A12')) +
  shape(
    'M64 26C98 26 122 46 122 66C112 100 84 118 64 120C44 118 16 100 6 66C6 46 30 26 64 26Z',
    'url(#orange)',
  ) +
  both(() => shape('M7 68C28 66 50 74 64 104V120C44 118 16 100 7 68Z', '#FFF6EA')) +
  gloss(48, 40, 22, 8) +
  look +
  nose(100);
const fox = foxWith(eyePair(68, 23));
export const winkingFox = picture(foxWith(eye(41, 68) + line('M77 71Q87 58 97 71', ink, 5.5)));
const rabbit =
  both(
    () =>
      oval(42, 26, 14, 30, 'url(#white)', 'transform="rotate(-8 42 26)"') +
      oval(42, 28, 7, 20, 'url(#pink)', 'transform="rotate(-8 42 26)"'),
  ) +
  oval(64, 80, 48, 43, 'url(#white)') +
  both(() => oval(28, 92, 9, 6, '#FF83AB', 'opacity=".5"')) +
  eyePair(74, 20) +
  nose(86, '#E0567F') +
  line('M64 95V99M53 99Q58 106 64 99Q70 106 75 99', ink, 3.5) +
  shape('M58 104H70V112Q64 115 58 112Z', '#fff', 'stroke="#8292B0" stroke-width="2"');
const frog =
  both(
    () =>
      oval(36, 32, 20, 20, 'url(#green)') +
      oval(36, 32, 13, 13, '#fff') +
      oval(38, 33, 7, 8, ink) +
      oval(35, 29, 2.5, 3, '#fff'),
  ) +
  oval(64, 76, 56, 42, 'url(#green)') +
  gloss(46, 50, 20, 7) +
  line('M26 78Q64 112 102 78', '#145B2B', 5.5) +
  both(() => oval(24, 92, 8, 5, '#FF83AB', 'opacity=".55"')) +
  oval(57, 64, 2.5, 3, '#145B2B') +
  oval(71, 64, 2.5, 3, '#145B2B');
const penguin =
  shape('M64 8C100 8 118 36 118 72S98 122 64 122S10 108 10 72S28 8 64 8Z', 'url(#navy)') +
  shape(
    'M64 46C70 30 104 30 104 62C108 96 92 116 64 116S20 96 24 62C24 30 58 30 64 46Z',
    'url(#white)',
  ) +
  gloss(48, 20, 22, 8) +
  eyePair(62, 19) +
  shape('M48 78Q64 68 80 78Q66 96 64 96T48 78Z', 'url(#orange)') +
  line('M50 79Q64 85 78 79', '#A9480C', 3) +
  both(() => oval(32, 82, 8, 5, '#FF83AB', 'opacity=".55"'));
const unicorn =
  shape('M56 34L66-2L78 34Z', 'url(#metal)') +
  line('M60 24L74 27M62 13L71 16', '#8A5A10', 3) +
  both(
    () =>
      shape('M22 50C12 28 20 14 26 14S44 26 48 36Z', 'url(#white)') +
      shape('M28 40C24 28 26 24 29 24S37 30 40 35Z', 'url(#pink)'),
  ) +
  oval(64, 76, 48, 45, 'url(#white)') +
  shape(
    'M66 30C46 22 22 34 12 62C8 80 12 96 22 106C20 84 28 66 44 60C58 54 66 44 66 30Z',
    'url(#blue)',
  ) +
  shape('M68 30C58 28 40 38 34 54C50 52 64 44 68 30Z', 'url(#pink)') +
  eyePair(76, 20) +
  oval(64, 102, 26, 15, 'url(#pink)') +
  oval(55, 101, 2.5, 3.5, ink) +
  oval(73, 101, 2.5, 3.5, ink);
const owl =
  both(() => shape('M14 52C8 26 10 8 16 6Q32 20 52 24Z', 'url(#blue)')) +
  oval(64, 70, 54, 52, 'url(#blue)') +
  both(
    () =>
      oval(42, 60, 23, 23, '#F4F7FC') + oval(44, 60, 13, 14, ink) + oval(40, 55, 4.5, 5, '#fff'),
  ) +
  shape('M54 72Q64 66 74 72L64 88Z', 'url(#gold)') +
  line('M44 100Q50 106 56 100Q60 106 64 100Q68 106 74 100Q78 106 84 100', '#BBD3FF', 4) +
  gloss(64, 26, 22, 6, 0);
const monkey =
  both(() => oval(14, 66, 16, 18, 'url(#brown)') + oval(15, 67, 9, 11, '#F3C79A')) +
  round('url(#brown)') +
  shape(
    'M64 50C72 38 98 40 98 62C98 72 94 76 98 86C98 106 84 114 64 114S30 106 30 86C34 76 30 72 30 62C30 40 56 38 64 50Z',
    '#F8D3A8',
  ) +
  eyePair(66, 17) +
  oval(60, 83, 2.5, 2, ink) +
  oval(68, 83, 2.5, 2, ink) +
  line('M46 92Q64 108 82 92', ink, 4.5);
const lion =
  Array.from({ length: 12 }, (_, i) =>
    oval(64, 18, 17, 17, 'url(#brown)', `transform="rotate(${i * 30} 64 66)"`),
  ).join('') +
  oval(64, 66, 43, 43, 'url(#gold)') +
  gloss(50, 38, 20, 8) +
  oval(64, 86, 22, 15, '#FFF3D0') +
  eyePair(60, 18) +
  nose(74) +
  muzzleLine(83);

const words = {
  cat: 'cat|chat|katze|gatto|gato',
  dog: 'dog|chien|hund|cane|perro',
  bear: 'bear|ours|bär|orso|oso',
  panda: 'panda|panda|panda|panda|panda',
  fox: 'fox|renard|fuchs|volpe|zorro',
  rabbit: 'rabbit bunny|lapin|hase kaninchen|coniglio|conejo',
  frog: 'frog|grenouille|frosch|rana|rana',
  penguin: 'penguin|pingouin manchot|pinguin|pinguino|pingüino',
  unicorn: 'unicorn|licorne|einhorn|unicorno|unicornio',
  owl: 'owl|hibou chouette|eule|gufo|búho',
  monkey: 'monkey|singe|affe|scimmia|mono',
  lion: 'lion|lion|löwe|leone|león',
};

export const animals = Object.entries({
  cat,
  dog,
  bear,
  panda,
  fox,
  rabbit,
  frog,
  penguin,
  unicorn,
  owl,
  monkey,
  lion,
}).map(([name, body]) => [name, picture(body), words[name]]);
