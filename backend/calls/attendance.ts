import type { Services } from '../core/services.ts';
import { mediaRooms } from './mediaRooms.ts';
import { type Call, CallLines, endCall } from './ringing.ts';

/** Letting a phone have its camera takes a while the first time. */
const COMES_WITHIN = 45_000;
/** A phone that lost its network joins afresh. */
const COMES_BACK_WITHIN = 15_000;
/** Whoever closes the page says goodbye, but so does a phone that joins afresh. */
const CHANGES_WITHIN = 2500;

type Absence = { since: number; hasMet: boolean };

/**
 * Ends calls that one side has left without a word: the page was closed, the phone has died. The
 * other one would wait in an empty room, or ring on for somebody who is no longer there.
 */
export class Attendance {
  readonly #services: Services;
  readonly #calls = new Map<string, Absence>();

  constructor(services: Services) {
    this.#services = services;
  }

  look() {
    const calls = this.#services.store.all<Call>(
      "SELECT * FROM calls WHERE status IN ('ringing', 'accepted')",
    );
    const rooms = new Set(calls.map(({ room }) => room));
    for (const room of this.#calls.keys()) if (!rooms.has(room)) this.#calls.delete(room);
    for (const call of calls) if (this.#isGivenUp(call)) endCall(this.#services, call);
  }

  #isGivenUp(call: Call): boolean {
    const now = this.#services.now();
    const known = this.#calls.get(call.room);
    const isRinging = call.status === 'ringing';
    const rooms = mediaRooms(this.#services);
    const isComplete = isRinging
      ? CallLines.of(this.#services).platformsOf(call.caller_id).size > 0
      : rooms.presentIn(call.room) > 1;
    if (isComplete || !known) {
      this.#calls.set(call.room, { since: now, hasMet: !isRinging && isComplete });
      return false;
    }
    if (isRinging) return now - known.since > COMES_BACK_WITHIN;
    if (!known.hasMet) return now - known.since > COMES_WITHIN;
    const patience = rooms.wasLeftOnPurpose(call.room) ? CHANGES_WITHIN : COMES_BACK_WITHIN;
    return now - known.since > patience;
  }
}
