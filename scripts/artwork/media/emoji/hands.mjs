// One hand, its five fingers up or folded. The outline is drawn under all parts first, so that they melt into one shape.
import { blue, box, line, move, picture, sparkle } from './parts.mjs';

const edge = '#A8620C';
const columns = { index: [35, 20], middle: [49, 12], ring: [63, 18], pinky: [77, 32] };

const sleeve = box(40, 108, 46, 18, 7, 'url(#blue)') + box(40, 106, 46, 6, 3, 'url(#metal)');

function hand(up, { turn = 0, mirror = false, scale = 0.98, spread = 0 } = {}) {
  const solid = [box(35, 56, 56, 52, 20, 'FILL')];
  const folded = [];
  for (const [finger, [x, top]] of Object.entries(columns)) {
    const lean = { index: -spread, middle: spread }[finger] ?? 0;
    if (up.includes(finger))
      solid.push(
        `<rect x="${x}" y="${top}" width="14" height="${74 - top}" rx="7" fill="FILL" transform="rotate(${lean} ${x + 7} 74)"/>`,
      );
    else folded.push(box(x, 52, 14, 30, 7, 'url(#gold)', `stroke="${edge}" stroke-width="2.5"`));
  }
  const thumbOut = up.includes('thumb');
  if (thumbOut)
    solid.push(
      `<rect x="-8" y="-42" width="16" height="52" rx="8" fill="FILL" transform="translate(46 92) rotate(-48)"/>`,
    );
  const outline = solid.map((part) =>
    part.replace('FILL', edge).replace('/>', ` stroke="${edge}" stroke-width="6"/>`),
  );
  const skin = solid.map((part) => part.replace('FILL', '#FFCB45'));
  const gaps = ['index', 'middle', 'ring']
    .filter(
      (finger, i) => !spread && up.includes(finger) && up.includes(['middle', 'ring', 'pinky'][i]),
    )
    .map((finger) => line(`M${columns[finger][0] + 14} 42V62`, edge, 2.5));
  const shine = Object.entries(columns)
    .filter(([finger]) => up.includes(finger) && !spread)
    .map(([, [x, top]]) => line(`M${x + 5} ${top + 7}V${top + 20}`, '#FFF0A3', 3));
  const thumbAcross = thumbOut
    ? ''
    : `<rect x="36" y="79" width="40" height="15" rx="7.5" fill="url(#gold)" stroke="${edge}" stroke-width="2.5" transform="rotate(-10 50 88)"/>`;
  const body =
    outline.join('') +
    sleeve +
    skin.join('') +
    gaps.join('') +
    shine.join('') +
    folded.join('') +
    thumbAcross;
  return move(64, 66, `<g transform="translate(-62 -66)">${body}</g>`, { turn, mirror, scale });
}

const thumb = (turn) => {
  const fingers = [52, 66, 80, 94].map((y, i) =>
    box(
      56,
      y,
      44 - Math.abs(i - 1) * 3,
      15,
      7.5,
      'url(#gold)',
      `stroke="${edge}" stroke-width="2.5"`,
    ),
  );
  const body =
    `<g fill="${edge}" stroke="${edge}" stroke-width="6" stroke-linejoin="round"><path d="M36 58L52 36L54 18Q56 8 66 11T74 30L70 52H92V106H52L36 100Z"/></g>` +
    `<path d="M36 58L52 36L54 18Q56 8 66 11T74 30L70 52H86V106H52L36 100Z" fill="#FFCB45"/>${line('M60 20L58 34', '#FFF0A3', 4)}${fingers.join('')}` +
    `${box(14, 54, 22, 50, 7, 'url(#blue)')}${box(32, 52, 7, 54, 3.5, 'url(#metal)')}`;
  return move(64, 64, `<g transform="translate(-60 -62)">${body}</g>`, {
    turn,
    mirror: turn === 180,
  });
};

const okay = () => {
  const fingers = [
    [62, 14, 8],
    [76, 20, 18],
    [89, 34, 30],
  ]
    .map(([x, top, turn]) => ({ x, top, turn }))
    .map(
      ({ x, top, turn }) =>
        `<rect x="${x - 7}" y="${top}" width="14" height="${76 - top}" rx="7" fill="FILL" transform="rotate(${turn} ${x} 84)"/>`,
    );
  const parts = [...fingers, box(48, 66, 42, 44, 17, 'FILL')];
  const ring = (colour, width) =>
    `<circle cx="42" cy="62" r="17" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
  return (
    parts
      .map((part) =>
        part.replace('FILL', edge).replace('/>', ` stroke="${edge}" stroke-width="6"/>`),
      )
      .join('') +
    ring(edge, 19) +
    move(8, 2, sleeve) +
    parts.map((part) => part.replace('FILL', '#FFCB45')).join('') +
    ring('#FFCB45', 13) +
    line('M33 50Q38 46 44 46', '#FFF0A3', 3)
  );
};

const motion = line('M12 40Q6 52 10 64', blue, 5) + line('M116 36Q123 48 119 60', blue, 5);
const burst = line('M64 2V12M36 6L41 15M92 6L87 15', blue, 5);

export const gestures = [
  [
    'thumbs-up',
    picture(thumb(0)),
    'thumbs up yes good|pouce bravo oui|daumen hoch ja gut|pollice su sì bene|pulgar arriba sí bien',
  ],
  [
    'thumbs-down',
    picture(thumb(180)),
    'thumbs down no|pouce en bas non|daumen runter nein|pollice giù no|pulgar abajo no',
  ],
  [
    'wave',
    picture(hand(['thumb', 'index', 'middle', 'ring', 'pinky'], { turn: 14, scale: 0.9 }) + motion),
    'wave hello bye|coucou salut|winken hallo tschüss|ciao saluto|hola adiós saludo',
  ],
  [
    'high-five',
    picture(
      hand(['thumb', 'index', 'middle', 'ring', 'pinky'], { mirror: true }) +
        sparkle(16, 26, 11, '#4E8CFF') +
        sparkle(114, 18, 9, '#E9B23C'),
    ),
    'high five stop|tape m’en cinq stop|abklatschen stopp|batti cinque stop|choca esos cinco alto',
  ],
  [
    'peace',
    picture(hand(['index', 'middle'], { spread: 11 })),
    'peace victory|paix victoire|frieden sieg|pace vittoria|paz victoria',
  ],
  [
    'rock',
    picture(hand(['index', 'pinky'])),
    'rock horns|rock concert|rock hörner|rock corna|rock cuernos',
  ],
  [
    'call-me',
    picture(hand(['thumb', 'pinky'], { turn: 12 })),
    'call me phone|appelle-moi téléphone|ruf mich an telefon|chiamami telefono|llámame teléfono',
  ],
  [
    'point-up',
    picture(hand(['index'])),
    'point up one attention|index attention un|zeigefinger achtung eins|indice attenzione uno|señalar atención uno',
  ],
  [
    'fist',
    picture(move(0, -14, hand([], { scale: 1.25 })) + burst),
    'fist bump power|poing force|faust kraft|pugno forza|puño fuerza',
  ],
  ['okay', picture(okay()), 'ok perfect|ok parfait|okay perfekt|ok perfetto|vale perfecto'],
];
