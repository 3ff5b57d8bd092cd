/**
 * Custom emoji travel inside the text of a message: `[[emoji:/emoji/wave.webp]]`. The app writes the
 * long form alone; the short one, `[emoji:…]`, is read too.
 */
const LONG = String.raw`\[\[emoji:([^\]]+)\]\]`;
const SHORT = String.raw`\[emoji:([^\]]+)\]`;
const TOKEN = new RegExp(`${LONG}|${SHORT}`, 'g');
const LONG_AT_END = new RegExp(`${LONG}$`);

export type EmojiTextPart = { type: 'text' | 'emoji'; content: string };

/** An emoji's content is its reference: a path on the media server, or a whole address. */
export function parseMessage(text: string): EmojiTextPart[] {
  const parts: EmojiTextPart[] = [];
  let end = 0;
  const addText = (until?: number) => {
    const content = text.slice(end, until);
    if (content) parts.push({ type: 'text', content });
  };
  for (const { 0: token, 1: long, 2: short, index } of text.matchAll(TOKEN)) {
    addText(index);
    parts.push({ type: 'emoji', content: (long ?? short ?? '').trim() });
    end = index + token.length;
  }
  addText();
  return parts;
}

export const isOnlyEmojis = (parts: EmojiTextPart[]): boolean =>
  parts.every(({ type, content }) => type === 'emoji' || !content.trim());

export const hasCustomEmojis = (text: string): boolean => text.search(TOKEN) >= 0;
export const countEmojis = (text: string): number => text.match(TOKEN)?.length ?? 0;
export const stripEmojis = (text: string): string => text.replace(TOKEN, '').trim();

export const replaceTokens = (text: string, replace: (token: string) => string): string =>
  text.replace(TOKEN, replace);

export function insertEmojiIntoText(text: string, url: string, position = text.length): string {
  const at = Math.max(0, position);
  return `${text.slice(0, at)}[[emoji:${url}]]${text.slice(at)}`;
}

/** What a backspace leaves: an emoji at the end goes as a whole. */
export function withoutLast(text: string): string {
  const rest = text.replace(LONG_AT_END, '');
  return rest === text ? text.slice(0, -1) : rest;
}
