export type TextPart =
  { type: 'text'; content: string } | { type: 'link'; content: string; url: string };

const ENTITIES: [RegExp, string][] = [
  [/&amp;/g, '&'],
  [/&lt;/g, '<'],
  [/&gt;/g, '>'],
  [/&quot;/g, '"'],
  [/&#39;/g, "'"],
  [/<br\s*\/?>/gi, '\n'],
];

const ANCHOR = /<a\s+[^>]*href=["']([^"']+)["'][^>]*>([^<]*)<\/a>/gi;
const ADDRESS = /(https?:\/\/[^\s]+)/;

/** Any other address could run something on the reader's device. */
const link = (content: string, url: string): TextPart =>
  /^https?:\/\//i.test(url) ? { type: 'link', content, url } : { type: 'text', content };

/** A message's words and links. Texts from the web site carry markup; the app's own are plain. */
export function parseHtmlMessage(message: string | null | undefined): TextPart[] {
  const text = ENTITIES.reduce((all, [from, to]) => all.replace(from, to), message ?? '');
  const parts: TextPart[] = [];
  const addText = (content: string) => content && parts.push({ type: 'text', content });
  let end = 0;
  for (const { 0: anchor, 1: url = '', 2: words = '', index } of text.matchAll(ANCHOR)) {
    addText(text.slice(end, index));
    parts.push(link(words, url));
    end = index + anchor.length;
  }
  // Splitting by a group keeps what it matched: every second piece is an address.
  for (const [index, piece] of text.slice(end).split(ADDRESS).entries())
    if (index % 2) parts.push(link(piece, piece));
    else addText(piece);
  return parts.length ? parts : [{ type: 'text', content: text }];
}
