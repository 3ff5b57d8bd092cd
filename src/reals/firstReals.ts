import { readToken } from '../platform/session';
import { ask } from '../server/ask';
import type { RealRecord } from '../server/contracts/reals';

const FRESH_FOR_MS = 10_000;

type Answer = readonly RealRecord[] | null;

type Asked = { at: number; token: string; promise: Promise<Answer>; answer?: Answer };

let asked: Asked | null = null;

async function read(token: string): Promise<Answer> {
  const send = { sort: 'date_desc', limit: 20 } as const;
  const { body } = await ask('GET', '/reals/ApiReals.php', 'list', send, { token });
  return body?.success && Array.isArray(body.reals) ? body.reals : null;
}

/**
 * The app opens on the feed. For whoever is signed in, its posts are asked for at the very start,
 * beside the code of the screen that shows them. This file comes with the first script: keep it small.
 */
export async function askForFirstReals() {
  const token = await readToken();
  if (!token) return;
  const current: Asked = { at: Date.now(), token, promise: read(token).catch(() => null) };
  asked = current;
  current.answer = await current.promise;
}

/** What this session was answered, once; nothing when it is old or failed. */
export function takeFirstReals(token: string | null): Asked | null {
  const taken = asked;
  asked = null;
  return taken?.token === token && Date.now() - taken.at < FRESH_FOR_MS ? taken : null;
}
