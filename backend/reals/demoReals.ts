import type { Category } from './categories.ts';

type Line = [by: string, text: string];

export type DemoReal = {
  by: string;
  title: string;
  text: string;
  category: Category;
  /** A closer place in the collection than the category's own. */
  collection?: string;
  partner?: string;
  /** For one circle of the author's alone. */
  circle?: number;
  /** Files under /demo/reals/, with the picture's width divided by its height. */
  image?: [file: string, ratio: number];
  video?: string;
  zones?: { title: string; text: string; slides: [file: string, text: string, hearts: number][] }[];
  likes?: number;
  dislikes?: number;
  views?: number;
  /** Who of the demo people likes it. */
  likedBy?: string[];
  /** Newest first; each with its replies, oldest first. */
  comments?: [...Line, replies?: Line[]][];
  isPending?: true;
};

export const PARTNERS = [
  { name: 'Mulino Verde', logo: 'partner-mulino-verde' },
  { name: 'Casa Naranja', logo: 'partner-casa-naranja' },
  { name: 'Blue Hour Travel', logo: 'partner-blue-hour' },
];

/** Newest first. */
export const REALS: DemoReal[] = [
  {
    by: 'jonas',
    title: 'The best seat in the house',
    text: "Three hours on this train and I haven't turned a page.",
    category: 'voyage',
    partner: 'Blue Hour Travel',
    image: ['lake-from-the-train', 4 / 3],
    likes: 214,
    views: 1630,
    likedBy: ['marco', 'anna', 'camille', 'tom'],
    comments: [
      [
        'camille',
        'Which line is it? I have four days off in May.',
        [['jonas', 'The 6:12. Sit on the left.']],
      ],
      ['tom', 'What was the book?', [['jonas', 'No idea. Something with a train.']]],
      ['lea', 'This is the only kind of delay I would sign for.'],
    ],
  },
  {
    by: 'sofia',
    title: 'Three corners of Sevilla',
    text: 'An evening walk in three pictures.',
    category: 'voyage',
    collection: 'travel_city',
    zones: [
      {
        title: 'Santa Cruz, a quarter to nine',
        text: 'The hour when the lamps win against the sky.',
        slides: [
          [
            'evening-street',
            'The hour when the lamps win against the sky. I waited for the street to empty; one neighbour stayed.',
            96,
          ],
          [
            'moon-over-roofs',
            'Ten past ten, from a roof in Triana that I am not supposed to know.',
            121,
          ],
          ['oranges-on-tiles', 'And breakfast, straight from the tree.', 74],
        ],
      },
    ],
    likes: 342,
    views: 2218,
    likedBy: ['lea', 'diego', 'jonas'],
    comments: [
      ['diego', 'The cat is mine. He pays no rent either.'],
      [
        'anna',
        'How long did you wait for that light?',
        [['sofia', 'Long enough to know everybody on the street.']],
      ],
    ],
  },
  {
    by: 'marco',
    title: 'Ninety seconds',
    text: 'Look at your phone and you eat charcoal. The dough had two days of rest, the oven had 450 degrees, and I had one chance.',
    category: 'cuisine',
    collection: 'food_restaurants',
    partner: 'Mulino Verde',
    image: ['pizza-in-the-oven', 1],
    likes: 187,
    views: 1404,
    likedBy: ['lea', 'sofia', 'tom', 'diego'],
    comments: [
      ['lea', 'I can smell it from Lyon.'],
      [
        'diego',
        'And the second one?',
        [
          ['marco', 'Charcoal.'],
          ['diego', 'Respect for saying so.'],
        ],
      ],
    ],
  },
  {
    by: 'anna',
    title: 'Rain, second act',
    text: 'He has been watching this film since four.',
    category: 'lifestyle',
    collection: 'lifestyle_home',
    image: ['loop-rain-and-the-cat', 3 / 4],
    video: 'loop-rain-and-the-cat',
    likes: 263,
    views: 1977,
    likedBy: ['lea', 'marco', 'camille', 'jonas'],
    comments: [
      ['tom', 'No spoilers please.'],
      ['camille', 'Does he like the ending?', [['anna', 'He sleeps through it every time.']]],
    ],
  },
  {
    by: 'tom',
    title: 'New flatmates',
    text: 'Day one.',
    category: 'divertissement',
    image: ['nobody-move', 1],
    likes: 421,
    views: 2904,
    likedBy: ['lea', 'anna', 'marco', 'diego', 'sofia'],
    comments: [
      ['anna', 'Physics says this ends well only in winter.'],
      ['sofia', 'Nobody move.'],
      ['marco', 'Who signed the lease?', [['tom', 'The balloon. It had no legs to run.']]],
    ],
  },
  {
    by: 'camille',
    title: 'Day six',
    text: 'Day six. The purple one is for the boy next door. He came every afternoon to ask whether it was done, and every afternoon I said nearly. Today he brought his grandmother, two chairs and a thermos, and they watched the last petal as if it were a final.',
    category: 'lifestyle',
    image: ['a-wall-in-bloom', 3 / 4],
    likes: 158,
    views: 1189,
    likedBy: ['lea', 'tom'],
    comments: [['lea', 'The thermos is my favourite part.']],
  },
  {
    by: 'diego',
    title: 'Long shadow, short career',
    text: 'My shadow has a much better serve than I do.',
    category: 'sport',
    collection: 'sport_fitness',
    image: ['long-shadow-serve', 4 / 3],
    likes: 96,
    dislikes: 2,
    views: 803,
    likedBy: ['marco', 'lea'],
    comments: [['marco', 'Book the court at noon and you are equal.']],
  },
  {
    by: 'marco',
    title: 'Four things and a knife',
    text: 'Spaghetti al pomodoro for people who are hungry now.',
    category: 'cuisine',
    collection: 'food_recipes',
    partner: 'Mulino Verde',
    zones: [
      {
        title: 'In three pictures',
        text: '',
        slides: [
          ['spaghetti-1-on-the-board', 'Four things and a knife.', 61],
          ['spaghetti-2-in-the-pan', "Don't stir, listen.", 88],
          ['spaghetti-3-on-the-table', 'And then nobody talked.', 143],
        ],
      },
      {
        title: 'How much of everything',
        text: 'For two: 200 g of spaghetti, six ripe tomatoes, one clove of garlic, a handful of basil.<br>Salt the water until it tastes of the sea. Take the pasta out one minute early and finish it in the pan with a ladle of its water.',
        slides: [],
      },
    ],
    likes: 305,
    views: 1846,
    likedBy: ['lea', 'camille', 'tom'],
    comments: [
      ['tom', 'Step four: do it again.'],
      [
        'camille',
        'Made it after a night shift. I cried a little.',
        [['marco', 'That is the onion. There is no onion.']],
      ],
    ],
  },
  {
    by: 'tom',
    title: 'Ten minutes with a very large rabbit',
    text: 'An open film, made with open tools. I still cheer for the rabbit.',
    category: 'divertissement',
    video: 'youtube:aqz-KE-bpKQ',
    likes: 74,
    views: 640,
    likedBy: ['anna'],
    comments: [['anna', 'My whole class knows it by heart.']],
  },
  {
    by: 'sofia',
    title: 'The yellow coat',
    text: 'I waited an hour for the light. Then this coat walked in.',
    category: 'mode',
    collection: 'moda_streetwear',
    image: ['the-yellow-coat', 3 / 4],
    likes: 278,
    views: 2011,
    likedBy: ['lea', 'camille', 'diego'],
    comments: [['camille', 'The light should have paid the coat.']],
  },
  {
    by: 'jonas',
    title: 'First visitor',
    text: 'Built him to sort screws. He would rather make friends.',
    category: 'technologie',
    collection: 'tech_gadgets',
    image: ['first-visitor', 4 / 3],
    likes: 236,
    views: 1532,
    likedBy: ['tom', 'anna', 'marco'],
    comments: [
      ['tom', 'Ship it.'],
      ['anna', 'Does the ladybird have a contract?'],
    ],
  },
  {
    by: 'lea',
    title: 'Against the stream',
    text: 'Everyone was going home. We had to go back for her bear.',
    category: 'lifestyle',
    image: ['against-the-stream', 1],
    likes: 312,
    views: 2290,
    likedBy: ['marco', 'sofia', 'camille', 'tom'],
    comments: [
      ['marco', 'And the bear?', [['lea', 'On the counter, with a hot chocolate of his own.']]],
      ['sofia', 'I would have waited a year for this picture.'],
    ],
  },
  {
    by: 'camille',
    title: 'One room, three weekends',
    text: 'No plan, no budget, one cat.',
    category: 'lifestyle',
    collection: 'lifestyle_home',
    zones: [
      {
        title: 'Weekend one',
        text: '',
        slides: [
          ['room-1-what-we-found', 'The advert said "charming".', 44],
          ['room-2-the-cat-helped', 'The cat helped.', 102],
          ['room-3-ours-now', 'Guess whose chair it is.', 167],
        ],
      },
    ],
    likes: 194,
    views: 1275,
    likedBy: ['lea', 'anna'],
    comments: [['anna', 'I recognise the management style.']],
  },
  {
    by: 'anna',
    title: 'Five in the morning',
    text: 'Ten seconds, maybe. Neither of us breathed.',
    category: 'voyage',
    collection: 'travel_adventure',
    image: ['five-in-the-morning', 4 / 3],
    likes: 267,
    views: 1718,
    likedBy: ['jonas', 'sofia'],
    comments: [['jonas', 'This is why I get up.']],
  },
  {
    by: 'sofia',
    title: 'The sea has a night light',
    text: 'Nobody told me the sea has a night light.',
    category: 'voyage',
    partner: 'Blue Hour Travel',
    image: ['loop-glowing-waves', 3 / 4],
    video: 'loop-glowing-waves',
    likes: 389,
    views: 2650,
    likedBy: ['lea', 'marco', 'jonas', 'anna'],
    comments: [['anna', 'Plankton! They glow when they are disturbed. So do I.']],
  },
  {
    by: 'tom',
    title: 'Sunday record',
    text: 'Side A is for coffee. Side B is for doing nothing.',
    category: 'divertissement',
    image: ['sunday-record', 1],
    likes: 121,
    views: 932,
    likedBy: ['diego', 'lea'],
    comments: [['diego', 'Side B is the longer one. It always is.']],
  },
  {
    by: 'anna',
    title: 'She moves with the sun',
    text: 'I move around her.',
    category: 'lifestyle',
    image: ['cat-in-the-sun', 1],
    likes: 351,
    views: 2120,
    likedBy: ['lea', 'camille', 'tom'],
    comments: [['lea', 'Who pays the rent again?']],
  },
  {
    by: 'diego',
    title: 'All home again',
    text: 'Everyone is in. So is the one who never wears boots.',
    category: 'lifestyle',
    circle: 1,
    image: ['all-home-again', 4 / 3],
    likes: 12,
    views: 31,
    likedBy: ['marco'],
    comments: [['marco', 'Four pairs and a half.']],
  },
  {
    by: 'lea',
    title: 'The last table',
    text: 'The last table, the last croissant, no hurry.',
    category: 'lifestyle',
    image: ['loop-candle-lit-table', 3 / 4],
    video: 'loop-candle-lit-table',
    likes: 143,
    views: 1054,
    likedBy: ['marco', 'camille'],
    comments: [['camille', 'Save me the candle.']],
  },
  {
    by: 'anna',
    title: 'Baked at six, gone by seven',
    text: '78 % water, eighteen hours in the fridge, and a blade that is finally sharp.',
    category: 'cuisine',
    collection: 'food_recipes',
    partner: 'Mulino Verde',
    image: ['harvest-bread', 1],
    likes: 176,
    views: 1211,
    likedBy: ['lea', 'marco'],
    comments: [['lea', 'We need to talk about your scoring. I am jealous.']],
  },
  {
    by: 'sofia',
    title: 'Breakfast from the tree',
    text: 'Two minutes from branch to glass.',
    category: 'cuisine',
    partner: 'Casa Naranja',
    image: ['oranges-on-tiles', 0.9],
    likes: 198,
    views: 1342,
    likedBy: ['diego'],
    comments: [['diego', 'Valencia says hello.']],
  },
  {
    by: 'sofia',
    title: 'Ten past ten, Triana',
    text: 'The moon was on time. I was not.',
    category: 'voyage',
    collection: 'travel_city',
    partner: 'Casa Naranja',
    image: ['moon-over-roofs', 0.9],
    likes: 511,
    views: 3104,
    likedBy: ['lea', 'jonas', 'diego'],
    comments: [['jonas', 'Worth being late for.']],
  },
  {
    by: 'lea',
    title: 'One day up there',
    text: 'From the first light to the last one.',
    category: 'voyage',
    collection: 'travel_adventure',
    isPending: true,
    zones: [
      {
        title: 'From five to nine',
        text: '',
        slides: [
          ['hike-1-first-light', 'Nobody up but me.', 0],
          ['hike-2-over-the-gorge', "Don't look down. I looked down.", 0],
          ['hike-3-home-for-a-night', 'Boots stay outside.', 0],
        ],
      },
    ],
  },
];

/** Who follows whom among the demo people. */
export const FOLLOWS: [follower: string, followed: string[]][] = [
  ['lea', ['marco', 'camille', 'anna']],
  ['marco', ['lea', 'diego', 'sofia']],
  ['sofia', ['lea', 'marco']],
  ['tom', ['lea', 'marco']],
  ['camille', ['lea']],
];

/** What each has besides, of people who aren't in the demo. */
export const AUDIENCES: Record<string, [followers: number, following: number]> = {
  lea: [412, 97],
  marco: [538, 141],
  anna: [296, 64],
  tom: [731, 208],
  sofia: [862, 186],
  jonas: [649, 33],
  camille: [187, 72],
  diego: [355, 260],
};

/** What they like, by the numbers of the preferences, out of 100. */
export const TASTES: Record<string, Record<number, number>> = {
  lea: { 8: 90, 2: 80, 1: 60 },
  marco: { 2: 100, 4: 80 },
  anna: { 3: 90, 6: 70 },
  tom: { 6: 100, 4: 70 },
  sofia: { 5: 100, 1: 80 },
  jonas: { 7: 100, 1: 90 },
  camille: { 7: 80, 3: 60 },
  diego: { 3: 100, 2: 50 },
};

export const FOUNDERS = ['lea', 'sofia'];
