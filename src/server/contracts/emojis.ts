import type { Nothing } from '../contract.ts';

/** `url` is a path on the media server or a whole address; it goes into the emoji's token. */
export type EmojiItem = { id: number | string; url: string };

export type EmojiCategory = { id: number | string; name: string };

export type EmojiType = 'standard' | 'purchased';

export type Emojis = {
  list: {
    send: { category?: EmojiCategory['id']; type?: EmojiType; page?: number; limit?: number };
    reply: { emojis: EmojiItem[] };
  };
  categories: { send: Nothing; reply: { categories: EmojiCategory[] } };
  search: { send: { q: string; limit: number }; reply: { emojis: EmojiItem[] } };
};
