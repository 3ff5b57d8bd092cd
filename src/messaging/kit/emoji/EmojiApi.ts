import { ask } from '../../../server/ask';
import type { SendOf } from '../../../server/contract.ts';
import type { Emojis } from '../../../server/contracts/emojis.ts';

class EmojiApiService {
  private token = '';

  /** Signed out, the last token stays. */
  setToken = (token: string | null) => {
    if (token) this.token = token;
  };

  getHeaders = (): Record<string, string> =>
    this.token ? { Authorization: `Bearer ${this.token}` } : {};

  getEmojis = ({ category, type, page, limit }: Emojis['list']['send'] = {}) =>
    this.read('list', {
      category: category || undefined,
      type,
      page: page || undefined,
      limit: limit || undefined,
    });

  getCategories = () => this.read('categories', {});

  searchEmojis = (q: string, limit = 20) => this.read('search', { q, limit });

  private read = async <Action extends keyof Emojis>(
    action: Action,
    send: SendOf<Emojis, 'GET', Action>,
  ) => {
    const { ok, status, body } = await ask(
      'GET',
      '/chat/ApiEmoji.php',
      action as keyof Emojis,
      send,
      { token: this.token || null },
    );
    if (!ok) throw new Error(`The emoji catalogue answered ${status}`);
    return body as Emojis[Action]['reply'] & { success: boolean };
  };
}

export const EmojiApi = new EmojiApiService();
