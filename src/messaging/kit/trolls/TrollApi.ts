import { API_BASE } from '../../../platform/config';
import { type HttpMethod, type HttpOptions, request } from '../../../platform/http';
import { authHeaders } from '../../../platform/session';
import { DEFAULT_TROLLS, type TrollCategory } from './catalogue';

export type TrollSendResult = { inbox_id: number; payload: unknown; sender: unknown };

type Reply = { success?: boolean; error?: string };

class TrollApiClient {
  /** Always answers something to choose from. */
  async getCatalog(locale = 'en'): Promise<TrollCategory[]> {
    try {
      const { ok, status, body } = await this.call<{ categories?: TrollCategory[] }>('GET', {
        query: { action: 'catalog', locale },
      });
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
  ): Promise<TrollSendResult> {
    const { ok, status, body } = await this.call<TrollSendResult>('POST', {
      query: { action: 'send' },
      json: { to_user_id, item_id, action_key },
    });
    if (!ok) throw new Error(`Server error: ${status}`);
    if (isBlank(body)) throw new Error('Empty response from server');
    const { success, error, inbox_id, payload, sender } = parsed(body);
    if (!success) throw new Error(error || 'Failed to send troll');
    return { inbox_id, payload, sender };
  }

  async getInbox(
    options: { sinceId?: number; limit?: number; unreadOnly?: boolean } = {},
  ): Promise<unknown[]> {
    const { sinceId, limit, unreadOnly } = options;
    const { body } = await this.call<{ items: unknown[] }>('GET', {
      query: { action: 'inbox', since_id: sinceId, limit, unread: unreadOnly ? 1 : undefined },
    });
    const { success, items, error } = parsed(body);
    if (!success) throw new Error(error || 'Failed to fetch troll inbox');
    return items;
  }

  async acknowledgeTroll(inbox_id: number): Promise<boolean> {
    const { body } = await this.call<{ acknowledged?: boolean }>('POST', {
      query: { action: 'ack' },
      json: { inbox_id },
    });
    const { success, acknowledged } = parsed(body);
    return success === true && acknowledged === true;
  }

  private call = async <Fields>(method: HttpMethod, options: HttpOptions) =>
    request<(Reply & Fields) | string>(method, `${API_BASE}/chat/ApiTroll.php`, {
      ...options,
      headers: await authHeaders(),
    });
}

const isBlank = (body: unknown) => typeof body === 'string' && !body.trim();

/** An answer that isn't JSON arrives as text; reading it again says what is wrong with it. */
const parsed = <Body extends object>(body: Body | string): Body =>
  typeof body === 'string' ? JSON.parse(body) : body;

export const TrollApi = new TrollApiClient();
