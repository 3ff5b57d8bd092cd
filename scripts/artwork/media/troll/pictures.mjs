// Characters and pictures that cross the screen. Walkers look where they go; peekers lean in from the right edge.
import { winkingFox } from '../emoji/animals.mjs';
import { novaPack } from '../emoji/nova.mjs';
import {
  box,
  drawingOf,
  gloss,
  heart,
  ink,
  line,
  move,
  oval,
  picture,
  placed,
  shape,
  sparkle,
  star,
} from '../emoji/parts.mjs';
import { celebration, love } from '../emoji/things.mjs';

const shadow = (x, width) => oval(x, 123, width, 4, '#0B1020', 'opacity=".22"');

const ghost =
  shadow(60, 34) +
  shape(
    'M24 60C24 26 42 8 64 8S104 28 106 62C108 84 118 98 124 104C114 110 104 108 98 104C94 114 84 116 78 108C72 118 60 118 55 109C48 117 36 116 33 106C26 110 18 106 18 96C22 88 24 74 24 60Z',
    'url(#white)',
    'stroke="#9FB2D6" stroke-width="2.5"',
  ) +
  gloss(52, 26, 20, 9) +
  shape(
    'M26 66C14 60 8 50 10 42C20 40 28 48 32 58Z',
    'url(#white)',
    'stroke="#9FB2D6" stroke-width="2.5"',
  ) +
  oval(42, 50, 7, 10, '#14244F') +
  oval(66, 50, 7, 10, '#14244F') +
  oval(39, 45, 2.6, 3.4, '#fff') +
  oval(63, 45, 2.6, 3.4, '#fff') +
  oval(53, 74, 9, 12, '#14244F') +
  oval(53, 81, 6, 4, '#FF6F7D') +
  oval(30, 64, 6, 4, '#FF83AB', 'opacity=".7"') +
  oval(78, 64, 6, 4, '#FF83AB', 'opacity=".7"') +
  move(
    74,
    96,
    `${shape('M0 0L-15-8V8ZM0 0L15-8V8Z', 'url(#blue)')}${oval(0, 0, 4, 4.5, 'url(#metal)')}`,
  );

const duck =
  shadow(62, 36) +
  line('M50 102L42 118M72 102L82 118', '#D15A10', 6) +
  shape('M30 122Q36 114 48 117V122ZM74 122Q82 114 96 119L94 122Z', 'url(#orange)') +
  shape(
    'M6 58C20 62 30 62 44 56C60 50 66 58 70 62L104 66C108 92 88 108 60 108C30 108 10 90 6 58Z',
    'url(#gold)',
  ) +
  oval(84, 38, 28, 28, 'url(#gold)') +
  gloss(76, 22, 14, 7) +
  shape('M106 34Q124 34 126 42Q118 48 106 47Z', 'url(#orange)') +
  shape('M106 45Q118 48 122 50Q114 56 104 52Z', '#D15A10') +
  oval(92, 32, 5.5, 7.5, ink) +
  oval(90.5, 29, 2, 2.6, '#fff') +
  oval(84, 48, 6, 4, '#FF8A5C', 'opacity=".6"') +
  shape('M26 72C40 66 62 68 72 78C64 94 40 96 26 72Z', 'url(#orange)', 'opacity=".75"') +
  shape('M60 60Q84 72 108 58L106 69Q84 82 58 70Z', 'url(#blue)') +
  shape('M64 68L52 88L66 90L74 72Z', 'url(#blue)') +
  line('M82 12Q78 2 86 2M86 11Q86 3 93 4', '#EE9A12', 4);

const snowman =
  shadow(64, 34) +
  line('M30 74L8 56M14 61L6 66M98 74L120 54M114 60L122 64', '#6B3C1E', 5) +
  oval(64, 92, 36, 31, 'url(#white)', 'stroke="#B5C4DF" stroke-width="2"') +
  oval(64, 50, 26, 25, 'url(#white)', 'stroke="#B5C4DF" stroke-width="2"') +
  box(34, 24, 60, 8, 4, 'url(#navy)') +
  box(44, 2, 40, 26, 5, 'url(#navy)') +
  box(44, 18, 40, 7, 0, 'url(#metal)') +
  oval(50, 46, 4, 5, ink) +
  oval(70, 46, 4, 5, ink) +
  shape('M60 52L30 57L60 60Z', 'url(#orange)') +
  line('M50 65Q60 71 70 64', ink, 3.5) +
  shape('M40 66Q64 80 88 66L90 76Q64 90 38 76Z', 'url(#blue)') +
  shape('M78 76L94 98L82 102L70 80Z', 'url(#blue)') +
  oval(60, 94, 3.6, 3.6, ink) +
  oval(60, 108, 3.6, 3.6, ink);

const peekingFox =
  shape('M44 128C42 92 78 66 128 60V128Z', 'url(#orange)') +
  shape('M56 128C56 106 74 92 96 92C100 106 98 118 92 128Z', '#FFF6EA') +
  placed(winkingFox, 6, 2, 100, -12);
const peekingNova =
  shape('M44 128C42 92 78 66 128 60V128Z', 'url(#blue)') +
  shape('M56 128C56 106 74 94 98 94C102 106 100 118 94 128Z', 'url(#white)') +
  placed(drawingOf(novaPack, 'wink'), 6, 2, 100, -12);

const rays = (count = 14) =>
  '<radialGradient id="beam" gradientUnits="userSpaceOnUse" cx="64" cy="64" r="62"><stop offset=".35" stop-color="#FFD766"/><stop offset="1" stop-color="#FFE9A8" stop-opacity="0"/></radialGradient>' +
  Array.from(
    { length: count },
    (_, i) =>
      `<path d="M64 64L57 2H71Z" fill="url(#beam)" transform="rotate(${(i * 360) / count} 64 64)"/>`,
  ).join('');

const trophy =
  rays() +
  placed(drawingOf(celebration, 'trophy'), 24, 22, 82) +
  star(18, 30, 9) +
  star(110, 30, 9) +
  star(14, 92, 7, 'url(#blue)') +
  star(114, 92, 7, 'url(#blue)') +
  sparkle(64, 10, 9, '#FFF3BF');

const bigEye = (x) =>
  oval(x, 70, 29, 39, 'url(#white)', 'stroke="#14244F" stroke-width="3.5"') +
  oval(x + (64 - x) * 0.26, 78, 18, 21, 'url(#blue)') +
  oval(x + (64 - x) * 0.26, 79, 9.5, 11.5, '#0B1330') +
  oval(x + (64 - x) * 0.26 - 6, 69, 5.5, 6.5, '#fff') +
  oval(x + (64 - x) * 0.26 + 6, 88, 2.6, 3, '#fff');
const watching =
  bigEye(32) +
  bigEye(96) +
  line('M8 26Q26 8 50 20', '#E9B23C', 9) +
  line('M78 12Q104 0 122 20', '#E9B23C', 9);

const kiss =
  placed(drawingOf(love, 'lips'), 8, 22, 100, -8) +
  heart(104, 24, 15, 'url(#red)', 14) +
  heart(22, 26, 10, 'url(#pink)', -14) +
  heart(112, 92, 9, 'url(#pink)', 10) +
  sparkle(84, 12, 6, '#FFE27A');

export const pictures = Object.fromEntries(
  Object.entries({
    ghost,
    duck,
    snowman,
    fox: peekingFox,
    nova: peekingNova,
    trophy,
    eyes: watching,
    kiss,
  }).map(([name, body]) => [name, picture(body)]),
);
