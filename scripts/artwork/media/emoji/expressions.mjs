// Eyes, mouths and extras that fit any head whose face is centred on 64,66.
import { blue, box, gloss, heart, ink, line, move, oval, shape, sparkle, star } from './parts.mjs';

const pair = (draw) => draw(43, 1) + draw(85, -1);

const dot = (x, colour) => oval(x, 54, 6.5, 9.5, colour) + oval(x - 2, 50, 2.4, 3, '#fff');
const arch = (x, colour) => line(`M${x - 10} 57Q${x} 42 ${x + 10} 57`, colour, 5.5);
const lid = (x, colour) => line(`M${x - 10} 53Q${x} 62 ${x + 10} 53`, colour, 5.5);

export const eyes = {
  dots: (colour = ink) => pair((x) => dot(x, colour)),
  arches: (colour = ink) => pair((x) => arch(x, colour)),
  lids: (colour = ink) => pair((x) => lid(x, colour)),
  wink: (colour = ink) => dot(43, colour) + arch(85, colour),
  squeezed: (colour = ink) =>
    pair((x, side) =>
      line(`M${x - 9 * side} 46L${x + 8 * side} 54L${x - 9 * side} 62`, colour, 5.5),
    ),
  hearts: () => heart(42, 53, 16, 'url(#red)', -8) + heart(86, 53, 16, 'url(#red)', 8),
  stars: () => star(42, 53, 15, 'url(#blue)', -10) + star(86, 53, 15, 'url(#blue)', 10),
  wide: (colour = ink) => pair((x) => oval(x, 52, 12, 13.5, '#fff') + oval(x, 53, 5, 6, colour)),
  up: (colour = ink) =>
    pair((x) => oval(x, 53, 11.5, 12.5, '#fff') + oval(x + 3, 46, 5, 5.5, colour)),
  half: (colour = ink) =>
    pair(
      (x) =>
        line(`M${x - 11} 50H${x + 11}`, colour, 5) +
        shape(`M${x - 7} 51h14c0 6-3 10-7 10s-7-4-7-10Z`, colour),
    ),
  big: (colour = ink) =>
    pair(
      (x) =>
        oval(x, 55, 12, 13, colour) +
        oval(x - 4, 50, 4.5, 5, '#fff') +
        oval(x + 4, 60, 2.6, 2.6, '#fff'),
    ),
};

export const brows = {
  worried: (colour = ink) =>
    line('M33 40Q41 33 50 33', colour, 4.5) + line('M95 40Q87 33 78 33', colour, 4.5),
  cross: (colour = ink) => line('M30 36L52 45', colour, 6) + line('M98 36L76 45', colour, 6),
  raised: (colour = ink) =>
    line('M34 36Q43 30 52 35', colour, 4.5) + line('M76 31Q86 21 96 29', colour, 4.5),
  high: (colour = ink) =>
    line('M33 33Q42 25 51 31', colour, 4.5) + line('M95 33Q86 25 77 31', colour, 4.5),
};

const openMouth = (d, id, inside) =>
  `<clipPath id="${id}"><path d="${d}"/></clipPath><path d="${d}" fill="#6B1A20" stroke="#6B1A20" stroke-width="4" stroke-linejoin="round"/><g clip-path="url(#${id})">${inside}</g>`;

export const mouths = {
  smile: (colour = ink) => line('M42 78Q64 101 86 78', colour, 5.5),
  small: (colour = ink) => line('M52 82Q64 93 76 82', colour, 5),
  grin: () =>
    openMouth(
      'M36 74Q64 80 92 74C92 92 80 105 64 105S36 92 36 74Z',
      'grin',
      `${box(34, 70, 60, 15, 4, '#fff')}${oval(64, 106, 17, 11, '#FF6F7D')}`,
    ),
  laugh: () =>
    openMouth(
      'M33 70Q64 76 95 70C95 93 82 109 64 109S33 93 33 70Z',
      'laugh',
      `${box(30, 66, 68, 14, 3, '#fff')}${oval(64, 109, 20, 15, '#FF6F7D')}`,
    ),
  teeth: (colour = ink) =>
    `${box(40, 77, 48, 20, 9, '#fff', `stroke="${colour}" stroke-width="4"`)}${line('M42 87H86M52 79V95M64 78V96M76 79V95', '#B9C2D0', 2)}`,
  flat: (colour = ink) => line('M46 86H82', colour, 5.5),
  frown: (colour = ink) => line('M44 94Q64 74 84 94', colour, 5.5),
  smirk: (colour = ink) => line('M46 88Q70 93 86 76', colour, 5.5),
  wavy: (colour = ink) => line('M42 88Q49 80 56 87T71 87T86 85', colour, 5),
  round: () => `${oval(64, 89, 11, 14, '#6B1A20')}${oval(64, 98, 8, 5, '#FF6F7D')}`,
  howl: () =>
    openMouth(
      'M64 76C80 76 88 88 88 104Q64 96 40 104C40 88 48 76 64 76Z',
      'howl',
      box(44, 74, 40, 10, 3, '#fff'),
    ),
  kiss: (colour = ink) => line('M60 76Q73 77 65 84Q74 89 60 93', colour, 5),
  tongue: (colour = ink) =>
    `${shape('M52 85Q64 91 77 83V97A12.5 12.5 0 0 1 52 97Z', '#FF6F7D')}${line('M64.5 90V99', '#D94356', 2.5)}${line('M42 78Q64 98 86 78', colour, 5.5)}`,
};

export const extras = {
  blush: (colour = '#FF6B6B') =>
    oval(28, 74, 10, 6.5, colour, 'opacity=".45"') +
    oval(100, 74, 10, 6.5, colour, 'opacity=".45"'),
  tearsOfJoy: () => {
    const drop = `${shape('M0-14C10-2 12 6 7 12S-8 15-10 7S-6-6 0-14Z', 'url(#blue)')}${oval(-4, 6, 2.6, 4, '#fff', 'opacity=".7"')}`;
    return move(19, 68, drop, { turn: 38 }) + move(109, 68, drop, { turn: -38, mirror: true });
  },
  tear: () =>
    `${shape('M88 64C96 76 98 81 96 86A9 9 0 0 1 80 86C78 81 80 76 88 64Z', 'url(#blue)')}${oval(85, 82, 2.4, 4, '#fff', 'opacity=".7"')}`,
  streams: () =>
    shape('M34 62H52V108Q43 115 34 106Z', 'url(#blue)', 'opacity=".92"') +
    shape('M76 62H94V106Q85 115 76 108Z', 'url(#blue)', 'opacity=".92"'),
  sweat: () =>
    shape('M100 20C108 32 110 37 108 42A9 9 0 0 1 92 42C90 37 92 32 100 20Z', 'url(#blue)') +
    oval(97, 38, 2.4, 4, '#fff', 'opacity=".7"'),
  sunglasses: () =>
    `${line('M10 46L26 46M102 46L118 46', '#15244B', 5)}${shape('M20 42H60Q62 42 62 46C62 62 54 70 42 70S21 61 20 42Z', 'url(#navy)')}${shape('M108 42H68Q66 42 66 46C66 62 74 70 86 70S107 61 108 42Z', 'url(#navy)')}${line('M58 46Q64 42 70 46', '#15244B', 5)}${line('M30 50L40 50M76 50L86 50', '#8FB6FF', 4)}`,
  glasses: () =>
    `<g fill="#fff" fill-opacity=".35" stroke="${blue}" stroke-width="5"><circle cx="42" cy="54" r="18"/><circle cx="86" cy="54" r="18"/></g>${line('M60 52Q64 48 68 52M24 50L12 45M104 50L116 45', blue, 5)}`,
  floatingHearts: () => heart(102, 88, 13, 'url(#red)', 10) + heart(112, 66, 7, 'url(#red)', 14),
  halo: () =>
    `<ellipse cx="64" cy="13" rx="33" ry="8" fill="none" stroke="url(#metal)" stroke-width="7"/><ellipse cx="64" cy="12" rx="33" ry="8" fill="none" stroke="#FFF6CF" stroke-width="2"/>`,
  partyHat: () =>
    `${shape('M36 30L74-3 84 36Q58 42 36 30Z', 'url(#blue)')}${line('M47 22L80 24M59 11L77 12', '#FFE27A', 4.5)}${oval(74, 3, 7, 7, 'url(#red)')}${line('M12 24Q20 28 16 36M112 40Q104 44 110 52', '#F0323F', 4)}${star(108, 20, 7)}${oval(20, 50, 4, 4, blue)}`,
  crown: () =>
    `${shape('M34 32L28 4L48 17L64-2L80 17L100 4L94 32Q64 40 34 32Z', 'url(#metal)')}${oval(64, 24, 5, 5.5, 'url(#red)')}${oval(45, 24, 3.5, 4, 'url(#blue)')}${oval(83, 24, 3.5, 4, 'url(#blue)')}`,
  snore: (colour = blue) =>
    line('M88 10H104L88 28H104', colour, 5.5) + line('M109 31H119L109 43H119', colour, 4),
  thinkingHand: () =>
    `<g stroke="#B86E0A" stroke-width="3" stroke-linejoin="round">${shape('M30 128C20 116 22 104 34 102L64 97Q73 96 73 102T65 109L58 110Q70 112 68 119T54 128Z', 'url(#gold)')}</g>${shape('M31 104Q23 90 31 83Q40 84 41 101Z', 'url(#gold)', 'stroke="#B86E0A" stroke-width="3"')}`,
  steam: () =>
    oval(12, 84, 11, 8, '#fff') +
    oval(22, 91, 8, 6, '#E3E9F3') +
    oval(116, 84, 11, 8, '#fff') +
    oval(106, 91, 8, 6, '#E3E9F3'),
  hug: () =>
    move(
      29,
      104,
      `<g stroke="#B86E0A" stroke-width="3">${oval(0, 0, 19, 14, 'url(#gold)')}</g>${line('M6-6L14-1M3 1L12 6', '#B86E0A', 3)}`,
      { turn: 25 },
    ) +
    move(
      99,
      104,
      `<g stroke="#B86E0A" stroke-width="3">${oval(0, 0, 19, 14, 'url(#gold)')}</g>${line('M6-6L14-1M3 1L12 6', '#B86E0A', 3)}`,
      { turn: -25, mirror: true },
    ),
  thermometer: () =>
    move(
      80,
      88,
      `${box(0, -5, 42, 10, 5, 'url(#white)', 'stroke="#8292B0" stroke-width="2.5"')}${oval(38, 0, 7, 7, 'url(#red)')}${line('M10 0H34', '#F0323F', 3)}`,
      { turn: -22 },
    ),
  headphones: () =>
    `<path d="M12 62C10 20 34 6 64 6S118 20 116 62" fill="none" stroke="url(#blue)" stroke-width="8"/>${box(2, 48, 18, 34, 9, 'url(#navy)')}${box(108, 48, 18, 34, 9, 'url(#navy)')}${gloss(64, 6, 26, 3, 0)}`,
  sparkles: () =>
    sparkle(16, 22, 12, '#FFE27A') +
    sparkle(114, 30, 9, '#FFE27A') +
    sparkle(108, 108, 11, '#FFE27A'),
};
