import { randomBytes, randomInt } from 'node:crypto';
import type { UserRecord } from '../../src/platform/userRecord.ts';
import type { Services } from '../core/services.ts';
import { MINUTE } from '../core/time.ts';

/** 0, 1, O and I look alike on a screen across the room; the phone takes no 0 and 1. */
const SIGNS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

const LASTS = 5 * MINUTE;

type Platform = 'desktop' | 'orvin';

export type LinkRequest = {
  /** In the QR code, for everybody in the room to see. */
  token: string;
  /** For people who type. */
  code: string;
  /** Known to the waiting device alone: only it may fetch the session. */
  secret: string;
  name: string;
  platform: Platform;
  endsAt: number;
  /** Once the phone has said yes, until the device has come for it. */
  session?: { token: string; user: UserRecord };
};

/**
 * Devices that wait to be signed in. They are kept in memory: a session's token is never written
 * down, and a device simply asks anew after a restart.
 */
export class LinkRequests {
  readonly #open = new Set<LinkRequest>();
  readonly #now: () => number;

  constructor(now: () => number) {
    this.#now = now;
  }

  begin(name: string, platform: Platform): LinkRequest {
    for (const old of this.#open) if (old.endsAt <= this.#now()) this.#open.delete(old);
    const request: LinkRequest = {
      token: randomBytes(32).toString('hex'),
      code: Array.from({ length: 8 }, () => SIGNS[randomInt(SIGNS.length)]).join(''),
      secret: randomBytes(32).toString('hex'),
      name,
      platform,
      endsAt: this.#now() + LASTS,
    };
    this.#open.add(request);
    return request;
  }

  /** The one that a phone approves; each only once. */
  find(token: string | undefined, code: string | undefined): LinkRequest | undefined {
    return this.#find((one) => !one.session && (one.token === token || one.code === code));
  }

  /** What the waiting device gets: its session, once. */
  collect(secret: string): LinkRequest | undefined {
    const found = this.#find((one) => one.secret === secret);
    if (found?.session) this.#open.delete(found);
    return found;
  }

  #find(matches: (request: LinkRequest) => boolean) {
    return [...this.#open].find((one) => one.endsAt > this.#now() && matches(one));
  }
}

const ofServices = new WeakMap<Services, LinkRequests>();

export function linkRequests(services: Services): LinkRequests {
  const known = ofServices.get(services) ?? new LinkRequests(services.now);
  ofServices.set(services, known);
  return known;
}
