import { emojiName } from './kit/emoji/emojiAddress';
import { parseMessage } from './kit/emoji/tokens';

/** A message's text without the marks of its custom emoji, which are called by their names. */
export const plainText = (text: string): string =>
  parseMessage(text)
    .map(({ type, content }) => (type === 'emoji' ? ` ${emojiName(content)} ` : content))
    .join('')
    .replace(/ {2,}/g, ' ')
    .trim();
