import { readToken } from '../../../platform/session';
import { ask } from '../../../server/ask';
import type { TrollCategory, Trolls } from '../../../server/contracts/trolls.ts';
import { DEFAULT_TROLLS } from './catalogue';

const SCRIPT = '/chat/ApiTroll.php';

const asCaller = async () => ({ token: (await readToken()) ?? '' });

class TrollApiClient {
  /** Always answers something to choose from. */
  async getCatalog(locale = 'en'): Promise<TrollCategory[]> {
    try {
      const { ok, status, body } = await ask(
        'GET',
        SCRIPT,
        'catalog',
        { locale },
        await asCaller(),
      );
      if (!ok) console.warn('[TrollApi] Server returned error:', status);
      else if (isBlank(body)) console.warn('[TrollApi] Empty response from server');
      else {
        const { success, categories, error } = parsed(body);
        if (success && categories) return categories;
        console.warn('[TrollApi] Invalid response:', error || 'No categories');
      }
    } catch (error) {
      console.warn('[TrollApi] Failed to load catalog, using defaults:', error);
    }
    return DEFAULT_TROLLS;
  }

  async sendTroll(
    to_user_id: number,
    item_id: number,
    action_key?: string,
  ): Promise<Trolls['send']['reply']> {
    const sent = { to_user_id, item_id, action_key };
    const { ok, status, body } = await ask('POST', SCRIPT, 'send', sent, await asCaller());
    if (!ok) throw new Error(`Server error: ${status}`);
    if (isBlank(body)) throw new Error('Empty response from server');
    const { success, error, inbox_id, payload, sender } = parsed(body);
    if (!success) throw new Error(error || 'Failed to send troll');
    return { inbox_id, payload, sender };
  }

  async getInbox(
    options: { sinceId?: number; limit?: number; unreadOnly?: boolean } = {},
  ): Promise<Trolls['inbox']['reply']['items']> {
    const { sinceId, limit, unreadOnly } = options;
    const wanted = { since_id: sinceId, limit, unread: unreadOnly ? 1 : undefined };
    const { body } = await ask('GET', SCRIPT, 'inbox', wanted, await asCaller());
    const { success, items, error } = parsed(body);
    if (!success) throw new Error(error || 'Failed to fetch troll inbox');
    return items;
  }

  async acknowledgeTroll(inbox_id: number): Promise<boolean> {
    const { body } = await ask('POST', SCRIPT, 'ack', { inbox_id }, await asCaller());
    const { success, acknowledged } = parsed(body);
    return success === true && acknowledged === true;
  }
}

const isBlank = (body: unknown) => typeof body === 'string' && !body.trim();

/** An answer that isn't JSON arrives as text; reading it again says what is wrong with it. */
const parsed = <Body extends object>(body: Body | string): Body =>
  typeof body === 'string' ? JSON.parse(body) : body;

export const TrollApi = new TrollApiClient();
