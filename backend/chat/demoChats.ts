import type { ReactionKey } from '../../src/server/contracts/chat.ts';
import type { MediaKind } from '../core/uploads.ts';

export type DemoLine = {
  /** Minutes before the data folder was made. */
  ago: number;
  by: string;
  text?: string;
  /** A file under media/demo/. */
  media?: { kind: MediaKind; file: string };
  reactions?: Record<string, ReactionKey>;
  /** The others have not read it yet. */
  unread?: boolean;
};

const HOUR = 60;
const DAY = 24 * HOUR;

const picture = (file: string): DemoLine['media'] => ({ kind: 'image', file });

const LAKE: DemoLine[] = [
  { ago: 3 * DAY + 90, by: 'marco', text: 'Ciao Léa! Are we still on for the lake?' },
  { ago: 3 * DAY + 84, by: 'lea', text: 'Of course! The train tickets are in my bag already.' },
  { ago: 3 * DAY + 82, by: 'marco', text: 'You are the best. I am bringing bread and cheese.' },
  {
    ago: 3 * DAY + 80,
    by: 'lea',
    text: 'Bread? You know that mine is better 😄',
    reactions: { marco: 'laugh' },
  },
  {
    ago: 3 * DAY + 77,
    by: 'marco',
    text: 'Let the others judge [[emoji:/emoji/faces-wink.webp]]',
  },
  {
    ago: 2 * DAY + 5 * HOUR,
    by: 'lea',
    media: picture('sunset.jpg'),
    reactions: { marco: 'love' },
  },
  { ago: 2 * DAY + 5 * HOUR - 1, by: 'lea', text: 'Last night from my window. No filter!' },
  {
    ago: 2 * DAY + 4 * HOUR,
    by: 'marco',
    media: { kind: 'audio', file: 'voice-message.ogg' },
  },
  { ago: 2 * DAY + 4 * HOUR - 6, by: 'lea', text: 'Your voice messages should be a podcast.' },
  {
    ago: DAY + 7 * HOUR,
    by: 'lea',
    media: { kind: 'file', file: 'Weekend plan.pdf' },
  },
  { ago: DAY + 7 * HOUR - 1, by: 'lea', text: 'The whole weekend on one page.' },
  {
    ago: DAY + 6 * HOUR,
    by: 'marco',
    text: 'Printed, and on the fridge. I am most excited about the boat.',
    reactions: { lea: 'like' },
  },
  {
    ago: DAY + 6 * HOUR - 3,
    by: 'marco',
    media: { kind: 'video', file: 'paper-boat.mp4' },
    reactions: { lea: 'wow' },
  },
  { ago: DAY + 6 * HOUR - 4, by: 'marco', text: 'Practising.' },
  {
    ago: DAY + 5 * HOUR,
    by: 'lea',
    text: '[[emoji:/emoji/faces-joy.webp]] [[emoji:/emoji/faces-joy.webp]]',
  },
  { ago: 3 * HOUR, by: 'marco', media: picture('mountains.jpg'), reactions: { lea: 'wow' } },
  { ago: 3 * HOUR - 1, by: 'marco', text: '40 km before breakfast. My legs have left the group.' },
  { ago: 2 * HOUR, by: 'lea', text: 'I was asleep, and proud of it.' },
  {
    ago: HOUR,
    by: 'lea',
    text: 'The harbour restaurant sent its menu: https://example.com/harbour/menu',
  },
  { ago: 12, by: 'marco', text: 'Table for six, right?', unread: true },
  { ago: 11, by: 'marco', text: 'Diego wants to bring his guitar 🎸', unread: true },
];

export const CONVERSATIONS: { between: [string, string]; lines: DemoLine[] }[] = [
  {
    between: ['lea', 'diego'],
    lines: [
      { ago: 6 * DAY, by: 'diego', text: 'What do you call a guitar on holiday?' },
      { ago: 6 * DAY - 2, by: 'lea', text: 'Please don’t.' },
      { ago: 6 * DAY - 3, by: 'diego', text: 'Out of tune with work.' },
    ],
  },
  {
    between: ['marco', 'anna'],
    lines: [
      { ago: 4 * DAY, by: 'anna', text: 'Could you send me the recipe for the lemon risotto?' },
      {
        ago: 4 * DAY - 30,
        by: 'marco',
        text: 'Tonight! The secret is to add the zest at the end.',
      },
    ],
  },
  {
    between: ['lea', 'camille'],
    lines: [
      { ago: DAY + 60, by: 'camille', text: 'Night shift is over. Is there any sourdough left?' },
      { ago: DAY + 50, by: 'lea', text: 'A whole loaf with your name on it.' },
      { ago: DAY + 49, by: 'camille', text: '❤️' },
    ],
  },
  {
    between: ['marco', 'tom'],
    lines: [
      { ago: 9 * HOUR, by: 'marco', text: 'The new booking page works like a dream.' },
      {
        ago: 8 * HOUR,
        by: 'tom',
        text: 'Good! Tell me if anybody books a table for 600 again.',
        unread: true,
      },
    ],
  },
  {
    between: ['lea', 'tom'],
    lines: [
      {
        ago: 7 * HOUR,
        by: 'lea',
        text: 'Are the plans for the reading corner readable on a phone?',
      },
      { ago: 6 * HOUR, by: 'tom', text: 'They are now. Have a look when you can.' },
    ],
  },
  {
    between: ['lea', 'sofia'],
    lines: [
      { ago: 5 * HOUR, by: 'lea', text: 'How was the north?' },
      { ago: 40, by: 'sofia', media: picture('northern-lights.jpg'), unread: true },
      { ago: 39, by: 'sofia', text: 'Cold. And worth every frozen finger.', unread: true },
    ],
  },
  { between: ['lea', 'marco'], lines: LAKE },
];

export type DemoGroup = {
  name: string;
  description: string;
  isPrivate: boolean;
  circle: number;
  /** The owner first, then an admin, a moderator and the members. */
  members: string[];
  asks?: string[];
  banned?: string;
  theme?: { primary: string; secondary: string; blur: number };
  lines: DemoLine[];
};

export const GROUPS: DemoGroup[] = [
  {
    name: 'Sourdough friends',
    description: 'Starters, crusts and honest failures.',
    isPrivate: false,
    circle: 0,
    members: ['lea', 'camille', 'sofia', 'marco', 'anna'],
    asks: ['tom', 'diego'],
    theme: { primary: '#f59e0b', secondary: '#ffffff', blur: 3 },
    lines: [
      { ago: 5 * DAY, by: 'camille', text: 'Mine has the weight of a brick. Any ideas?' },
      { ago: 5 * DAY - 9, by: 'lea', text: 'Let it rest in the fridge overnight, then try again.' },
      { ago: 4 * DAY, by: 'camille', text: 'It worked!', reactions: { lea: 'love', anna: 'like' } },
    ],
  },
  {
    name: 'Sunday riders',
    description: 'Two wheels, one espresso.',
    isPrivate: true,
    circle: 1,
    members: ['marco', 'tom', 'diego', 'lea'],
    asks: ['anna'],
    lines: [
      { ago: 2 * DAY, by: 'marco', text: 'Sunday after next, 9:00 at the bridge?' },
      {
        ago: 2 * DAY - 20,
        by: 'tom',
        text: 'In, if we stop for cake.',
        reactions: { marco: 'like' },
      },
    ],
  },
  {
    name: 'Lake weekend',
    description: 'Two days at the lake.',
    isPrivate: true,
    circle: 1,
    members: ['lea', 'marco', 'anna', 'tom', 'camille', 'diego'],
    asks: ['sofia'],
    banned: 'jonas',
    lines: [
      { ago: DAY + 300, by: 'lea', text: 'Welcome, everybody! The plan is in the mail.' },
      { ago: DAY + 290, by: 'tom', text: 'Drinks are on me. No promises about the colour.' },
      {
        ago: DAY + 280,
        by: 'anna',
        media: picture('evening-coffee.jpg'),
        reactions: { lea: 'love', diego: 'love', tom: 'wow' },
      },
      { ago: DAY + 279, by: 'anna', text: 'The terrace, last year. Same place, better company.' },
      { ago: 95, by: 'diego', text: 'Coffee on Sunday is on me.', unread: true },
      { ago: 90, by: 'camille', text: 'I have booked the table under my name.', unread: true },
    ],
  },
];
