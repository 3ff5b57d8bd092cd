import { MEDIA_BASE } from './config';
import { keyValueStore } from './keyValueStore';

/** The signed-in user's bearer token and record, as the session provider stores them. */
export const TOKEN_KEY = 'userToken';
export const USER_KEY = 'userData';

/** The token of a contact invitation that a link brought, until the contacts screen settles it. */
export const PENDING_INVITE_KEY = 'vayPendingInviteToken';

export const readToken = (): Promise<string | null> => keyValueStore.get(TOKEN_KEY);

export const bearer = (token: string | null) => ({ Authorization: `Bearer ${token ?? ''}` });

/** The header of a signed-in request; the token is read afresh at each call. */
export const authHeaders = async () => bearer(await readToken());

/**
 * The header of a signed-in request for an address that came from somewhere: only the own back end
 * may see the token, and nobody gets an empty one.
 */
export async function headersFor(address: string): Promise<Record<string, string>> {
  const token = address.startsWith(`${MEDIA_BASE}/`) && (await readToken());
  return token ? bearer(token) : {};
}

const endings = new Set<() => unknown>();

/**
 * Services that live as long as a session (sockets, outside accounts) say here how they close.
 * Sign-out calls them all, and so needs to know none of them.
 */
export function onSessionEnd(close: () => unknown) {
  endings.add(close);
}

/** Closes every service; one that fails doesn't keep the others open. */
export async function endSessionServices() {
  for (const close of endings)
    try {
      await close();
    } catch (error) {
      console.error('Error during logout:', error);
    }
}
