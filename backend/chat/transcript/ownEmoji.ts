import sharp from 'sharp';
import { type Paper, signOf } from '../../paper/Paper.ts';
import { findEmoji } from '../ApiEmoji.ts';

/** Vaylo's own emoji are pictures, named in a text by their place on the server. */
const TOKEN = /\[\[emoji:([^\]]+)\]\]|\[emoji:([^\]]+)\]/g;

/** Sharp enough on paper, and small: each emoji is in a document once. */
const PIXELS = 96;

const emojiIn = ([, long, short]: readonly (string | undefined)[]) =>
  findEmoji((long ?? short ?? '').trim());

const replace = (text: string, by: (emoji: ReturnType<typeof findEmoji>) => string) =>
  text.replace(TOKEN, (...match) => by(emojiIn(match)));

export const withNames = (text: string) => replace(text, ({ name }) => `:${name}:`);

/** The text with a sign for each emoji that the paper can draw, and the names of others. */
export const withSigns = (paper: Paper, text: string) =>
  replace(text, ({ number, name }) => {
    const sign = signOf(number);
    return paper.hasSign(sign) ? sign : `:${name}:`;
  });

export const isOnlySigns = (text: string) => /^[\s\u{f0000}-\u{ffffd}]+$/u.test(text);

/** Gives the paper the emoji of these messages; a PDF can't hold the pictures as they are. */
export async function addSigns(paper: Paper, messages: readonly { text: string }[]) {
  for (const { text } of messages)
    for (const match of text.matchAll(TOKEN)) {
      const { number, file } = emojiIn(match);
      if (!file || paper.hasSign(signOf(number))) continue;
      paper.addSign(signOf(number), await sharp(file).resize(PIXELS, PIXELS).png().toBuffer());
    }
}
