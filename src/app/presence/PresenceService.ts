import { readToken } from '../../platform/session';
import { ask } from '../../server/ask';

/** Signed out, nothing is sent. A lost notice is not repeated: the next one is a minute away. */
async function tell(action: 'ping' | 'offline') {
  try {
    const token = await readToken();
    if (token) await ask('POST', '/profile/ApiPresence.php', action, {}, { token, action: 'json' });
  } catch {
    // Presence is never worth a message.
  }
}

/** Tells the back end whether the signed-in person is there. */
export const PresenceService = {
  ping: () => tell('ping'),
  offline: () => tell('offline'),
};
