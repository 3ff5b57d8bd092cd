import { ask } from '../../server/ask';
import type { SocketToken } from './ChatConnection';

/** Short, because no other attempt to connect starts while one waits for its token. */
const PATIENCE_MS = 15_000;

/** A token for one connection to the chat socket; nothing when there is none to be had. */
export async function fetchWebSocketToken(sessionToken: string): Promise<SocketToken | undefined> {
  try {
    const { ok, status, body } = await ask(
      'GET',
      '/chat/ApiWebSocketToken.php',
      'GET',
      {},
      { token: sessionToken, timeoutMs: PATIENCE_MS },
    );
    if (!ok) throw new Error(`HTTP ${status}`);
    const { success, wsUrl, token, uid = null, message } = body;
    if (success && wsUrl && token) return { wsUrl, token, uid };
    console.error('[ChatWS] Token API error:', message);
  } catch (error) {
    console.error('[ChatWS] Failed to fetch WS token:', error);
  }
  return undefined;
}
