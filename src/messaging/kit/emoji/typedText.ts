import { replaceTokens, withoutLast } from './tokens';

/**
 * A text field can't hold pictures. While a message is typed, one character of this range stands in
 * for each emoji token. The font `emoji-space.ttf` draws them as blanks of an emoji's width, so that
 * the caret, selection, line breaks and scrolling are the field's own, and the pictures lie over the
 * blanks. The range is unassigned, and lines may break around its characters as around any emoji.
 */
const FIRST = 0x3f000;
const COUNT = 1000;
const STAND_INS = /[\u{3f000}-\u{3f3e7}]/gu;

const tokens = new Map<string, string>();
const standIns = new Map<string, string>();

function standInFor(token: string): string {
  const known = standIns.get(token);
  if (known) return known;
  // Whoever has used this many different emoji sees further ones as tokens.
  if (tokens.size === COUNT) return token;
  const character = String.fromCodePoint(FIRST + tokens.size);
  tokens.set(character, token);
  standIns.set(token, character);
  return character;
}

export const toTyped = (text: string): string => replaceTokens(text, standInFor);

/** A stand-in pasted from another run of the app means nothing here, and is dropped. */
export const fromTyped = (typed: string): string =>
  typed.replace(STAND_INS, (character) => tokens.get(character) ?? '');

/** The text after the field that showed `text` reports what it holds now. */
export function afterEdit(text: string, typed: string): string {
  const shown = toTyped(text);
  const removed = shown.startsWith(typed) ? shown.slice(typed.length) : '';
  const isBackspace = typed === text.slice(0, -1) || tokens.has(removed);
  return isBackspace ? withoutLast(text) : fromTyped(typed);
}

export type TypedPart = { character?: string; text: string };

/** Splits what the field holds at its stand-ins; an emoji's `text` is its token. */
export function splitTyped(typed: string): TypedPart[] {
  const parts: TypedPart[] = [];
  let end = 0;
  for (const { 0: character, index } of typed.matchAll(STAND_INS)) {
    if (index > end) parts.push({ text: typed.slice(end, index) });
    parts.push({ character, text: tokens.get(character) ?? '' });
    end = index + character.length;
  }
  if (end < typed.length) parts.push({ text: typed.slice(end) });
  return parts;
}

/** The blank of a typed emoji and the picture that belongs over it. */
export type EmojiSpaceProps = {
  character: string;
  uri: string | undefined;
  size: number;
  width: number;
};
