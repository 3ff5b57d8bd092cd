import { API_BASE } from '../../../platform/config';
import { request } from '../../../platform/http';

/** `url` is a path on the media server or a whole address; it goes into the emoji's token. */
export type EmojiItem = { id: number | string; url: string };
export type EmojiCategory = { id: number | string; name: string };
export type EmojiType = 'standard' | 'purchased';

type ListOptions = {
  category?: EmojiCategory['id'];
  type?: EmojiType;
  page?: number;
  limit?: number;
};
type EmojiList = { success: boolean; emojis: EmojiItem[] };

class EmojiApiService {
  private token = '';

  /** Signed out, the last token stays. */
  setToken = (token: string | null) => {
    if (token) this.token = token;
  };

  getHeaders = (): Record<string, string> =>
    this.token ? { Authorization: `Bearer ${this.token}` } : {};

  getEmojis = ({ category, type, page, limit }: ListOptions = {}) =>
    this.read<EmojiList>('list', {
      category: category || undefined,
      type,
      page: page || undefined,
      limit: limit || undefined,
    });

  getCategories = () =>
    this.read<{ success: boolean; categories: EmojiCategory[] }>('categories', {});

  searchEmojis = (q: string, limit = 20) => this.read<EmojiList>('search', { q, limit });

  private read = async <Body>(
    action: string,
    fields: Record<string, string | number | undefined>,
  ): Promise<Body> => {
    const { ok, status, body } = await request<Body>('GET', `${API_BASE}/chat/ApiEmoji.php`, {
      query: { action, ...fields },
      headers: this.getHeaders(),
    });
    if (!ok) throw new Error(`The emoji catalogue answered ${status}`);
    return body;
  };
}

export const EmojiApi = new EmojiApiService();
