// The packs people buy: each a character of its own that pulls the same twelve faces.
import { brows, extras, eyes, mouths } from './expressions.mjs';
import { gloss, line, oval, picture, shape, sparkle, star } from './parts.mjs';

const night = '#14244F';

const both = (drawing) => `${drawing}<g transform="translate(128 0) scale(-1 1)">${drawing}</g>`;
const head = (fill) =>
  shape('M64 22C98 22 122 40 122 74S98 122 64 122S6 108 6 74S30 22 64 22Z', fill);
const face = (fill) =>
  shape('M64 42C72 34 112 34 112 72S94 114 64 114S16 104 16 72S56 34 64 42Z', fill);
const pointedEar = (fill, inner) =>
  shape('M16 58C8 30 10 8 18 6S44 18 52 30Z', fill) +
  shape('M22 44C18 28 18 18 22 16S36 24 42 32Z', inner);

/** What lies behind the face's features, and what is worn on the forehead. */
const characters = [
  {
    id: 'nova',
    label: 'Nova',
    // A small blue night creature with a gold star.
    behind:
      both(pointedEar('url(#blue)', 'url(#metal)')) + head('url(#blue)') + face('url(#white)'),
    front: star(64, 29, 9, 'url(#metal)'),
  },
  {
    id: 'ember',
    label: 'Ember',
    // A fox that never goes out.
    behind: both(pointedEar('url(#orange)', '#5A2A12')) + head('url(#orange)') + face('#FFF3E2'),
    front:
      shape('M64 16C74 24 74 36 64 40C54 36 54 26 64 16Z', 'url(#red)') +
      oval(64, 33, 4, 5, '#FFE27A'),
  },
  {
    id: 'pip',
    label: 'Pip',
    // A frog with a sprout.
    behind:
      both(oval(30, 30, 20, 20, 'url(#green)') + oval(30, 30, 10, 10, '#1F8340')) +
      head('url(#green)') +
      face('#EFFBDD'),
    front:
      line('M64 34V16', '#1F8340', 4) +
      shape('M64 18C52 18 46 10 48 4C60 2 66 10 64 18Z', 'url(#green)') +
      shape('M64 16C66 6 76 2 84 6C82 16 74 20 64 16Z', '#BDF08A'),
  },
  {
    id: 'luna',
    label: 'Luna',
    // A violet rabbit that stays up too late.
    behind:
      both(
        shape('M26 44C10 22 14-2 28 0S52 18 50 40Z', 'url(#violet)') +
          shape('M30 36C20 20 22 8 30 8S44 20 43 34Z', 'url(#pink)'),
      ) +
      head('url(#violet)') +
      face('#FBF4FF'),
    front: shape('M68 22A10 10 0 1 0 74 37A8 8 0 0 1 68 22Z', 'url(#metal)'),
  },
];

const cheeks = extras.blush('#FF83AB');

const facesOf = (draw) => [
  [
    'happy',
    draw(eyes.big(night), mouths.small(night), cheeks),
    'nova happy smile|nova sourire content|nova lächeln froh|nova sorriso felice|nova sonrisa feliz',
  ],
  [
    'laugh',
    draw(eyes.arches(night), mouths.laugh(), cheeks),
    'nova laugh|nova rire|nova lachen|nova ridere|nova reír',
  ],
  [
    'love',
    draw(eyes.hearts(), mouths.smile(night), cheeks),
    'nova love heart|nova amour cœur|nova liebe herz|nova amore cuore|nova amor corazón',
  ],
  [
    'wink',
    draw(eyes.wink(night), mouths.tongue(night), cheeks),
    'nova wink tongue|nova clin d’œil langue|nova zwinkern zunge|nova occhiolino lingua|nova guiño lengua',
  ],
  [
    'cool',
    draw(mouths.smirk(night), extras.sunglasses()),
    'nova cool sunglasses|nova cool lunettes|nova cool sonnenbrille|nova figo occhiali|nova guay gafas',
  ],
  [
    'star',
    draw(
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
    draw(eyes.lids(night), mouths.small(night), cheeks, extras.snore('#FFD766')),
    'nova sleep night|nova dormir nuit|nova schlafen nacht|nova dormire notte|nova dormir noche',
  ],
  [
    'cry',
    draw(extras.streams(), eyes.lids(night), brows.worried(night), mouths.howl()),
    'nova cry sad|nova pleurer triste|nova weinen traurig|nova piangere triste|nova llorar triste',
  ],
  [
    'angry',
    draw(eyes.dots(night), brows.cross(night), mouths.frown(night), extras.steam()),
    'nova angry|nova colère|nova wütend|nova arrabbiata|nova enfadada',
  ],
  [
    'wow',
    draw(eyes.big(night), brows.high(night), mouths.round(), cheeks),
    'nova wow surprised|nova surprise|nova überrascht|nova sorpresa|nova sorprendida',
  ],
  [
    'party',
    draw(eyes.arches(night), mouths.laugh(), cheeks, extras.partyHat()),
    'nova party birthday|nova fête anniversaire|nova party geburtstag|nova festa compleanno|nova fiesta cumpleaños',
  ],
  [
    'queen',
    draw(eyes.lids(night), mouths.smile(night), cheeks, extras.crown()),
    'nova crown queen|nova couronne reine|nova krone königin|nova corona regina|nova corona reina',
  ],
];

const drawn =
  ({ behind, front }) =>
  (...parts) =>
    picture(`${behind}${gloss(40, 36, 22, 8, -24)}${front}${parts.join('')}`);

export const packs = characters.map((character) => ({
  pack_name: character.id,
  pack_label: character.label,
  category: 'faces',
  entries: facesOf(drawn(character)).map(([name, svg, words]) => [
    name,
    svg,
    words.replaceAll('nova', character.id),
  ]),
}));
