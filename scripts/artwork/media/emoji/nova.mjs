// The pack people buy: Nova, a small blue night creature with a gold star.
import { brows, extras, eyes, mouths } from './expressions.mjs';
import { gloss, picture, shape, sparkle, star } from './parts.mjs';

const night = '#14244F';

const nova = (...parts) =>
  picture(
    `${shape('M16 58C8 30 10 8 18 6S44 18 52 30Z', 'url(#blue)')}${shape('M112 58C120 30 118 8 110 6S84 18 76 30Z', 'url(#blue)')}` +
      `${shape('M22 44C18 28 18 18 22 16S36 24 42 32Z', 'url(#metal)')}${shape('M106 44C110 28 110 18 106 16S92 24 86 32Z', 'url(#metal)')}` +
      `${shape('M64 22C98 22 122 40 122 74S98 122 64 122S6 108 6 74S30 22 64 22Z', 'url(#blue)')}` +
      `${shape('M64 42C72 34 112 34 112 72S94 114 64 114S16 104 16 72S56 34 64 42Z', 'url(#white)')}` +
      `${gloss(40, 36, 22, 8, -24)}${parts.join('')}${star(64, 29, 9, 'url(#metal)')}`,
  );

const cheeks = extras.blush('#FF83AB');

export const novaPack = [
  [
    'happy',
    nova(eyes.big(night), mouths.small(night), cheeks),
    'nova happy smile|nova sourire content|nova lächeln froh|nova sorriso felice|nova sonrisa feliz',
  ],
  [
    'laugh',
    nova(eyes.arches(night), mouths.laugh(), cheeks),
    'nova laugh|nova rire|nova lachen|nova ridere|nova reír',
  ],
  [
    'love',
    nova(eyes.hearts(), mouths.smile(night), cheeks),
    'nova love heart|nova amour cœur|nova liebe herz|nova amore cuore|nova amor corazón',
  ],
  [
    'wink',
    nova(eyes.wink(night), mouths.tongue(night), cheeks),
    'nova wink tongue|nova clin d’œil langue|nova zwinkern zunge|nova occhiolino lingua|nova guiño lengua',
  ],
  [
    'cool',
    nova(mouths.smirk(night), extras.sunglasses()),
    'nova cool sunglasses|nova cool lunettes|nova cool sonnenbrille|nova figo occhiali|nova guay gafas',
  ],
  [
    'star',
    nova(
      eyes.stars(),
      mouths.grin(),
      cheeks,
      sparkle(14, 20, 10, '#FFE27A'),
      sparkle(116, 112, 10, '#FFE27A'),
    ),
    'nova star excited|nova étoile|nova stern|nova stella|nova estrella',
  ],
  [
    'sleep',
    nova(eyes.lids(night), mouths.small(night), cheeks, extras.snore('#FFD766')),
    'nova sleep night|nova dormir nuit|nova schlafen nacht|nova dormire notte|nova dormir noche',
  ],
  [
    'cry',
    nova(extras.streams(), eyes.lids(night), brows.worried(night), mouths.howl()),
    'nova cry sad|nova pleurer triste|nova weinen traurig|nova piangere triste|nova llorar triste',
  ],
  [
    'angry',
    nova(eyes.dots(night), brows.cross(night), mouths.frown(night), extras.steam()),
    'nova angry|nova colère|nova wütend|nova arrabbiata|nova enfadada',
  ],
  [
    'wow',
    nova(eyes.big(night), brows.high(night), mouths.round(), cheeks),
    'nova wow surprised|nova surprise|nova überrascht|nova sorpresa|nova sorprendida',
  ],
  [
    'party',
    nova(eyes.arches(night), mouths.laugh(), cheeks, extras.partyHat()),
    'nova party birthday|nova fête anniversaire|nova party geburtstag|nova festa compleanno|nova fiesta cumpleaños',
  ],
  [
    'queen',
    nova(eyes.lids(night), mouths.smile(night), cheeks, extras.crown()),
    'nova crown queen|nova couronne reine|nova krone königin|nova corona regina|nova corona reina',
  ],
];
