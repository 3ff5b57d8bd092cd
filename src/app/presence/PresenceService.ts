import { API_BASE } from '../../platform/config';
import { request } from '../../platform/http';
import { bearer, readToken } from '../../platform/session';

/** Signed out, nothing is sent. A lost notice is not repeated: the next one is a minute away. */
async function tell(action: 'ping' | 'offline') {
  try {
    const token = await readToken();
    if (!token) return;
    await request('POST', `${API_BASE}/profile/ApiPresence.php`, {
      headers: bearer(token),
      json: { action },
    });
  } catch {
    // Presence is never worth a message.
  }
}

/** Tells the back end whether the signed-in person is there. */
export const PresenceService = {
  ping: () => tell('ping'),
  offline: () => tell('offline'),
};
