import type { KeyValueStore } from '../../../platform/facilities';
import { newKey } from '../../../platform/newKey';
import { ApiError } from '../../../server/client';
import type { Outgoing, SendKind, Stored, ThreadSource } from '../source';
import {
  fromKept,
  NOTHING_WRITTEN,
  toKept,
  type Waiting,
  type Writing,
  type WritingEvent,
  writingReducer,
} from './writing';

/** A line on which nothing moves for so long is dead. */
const SILENCE_MS = 20_000;
/** How long a message may keep the next one of its kind waiting. */
const TURN_MS = 3000;

export type Hearer = {
  waiting: (waiting: readonly Waiting[]) => void;
  stored: (sent: Waiting, answer: Stored) => void;
};

type Post = ThreadSource['post'];

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * What a person has written in one thread and the others don't have yet: the draft, what is on its
 * way, and what got no answer. It outlives the screen and, in the device's store, the app.
 *
 * Nothing is sent again by itself. Whoever presses once more repeats the first press by its key, so
 * that the back end stores the message once, however many answers were lost.
 */
export class Outbox {
  readonly #storedAs: string;
  readonly #store: KeyValueStore;
  readonly #watchers = new Set<() => void>();
  readonly #hearers = new Set<Hearer>();
  readonly #turns = new Map<SendKind, Promise<unknown>>();
  #writing: Writing = NOTHING_WRITTEN;
  #isClosed = false;

  constructor(thread: string, store: KeyValueStore) {
    this.#storedAs = `vaylo_writing:${thread}`;
    this.#store = store;
    void this.#restore();
  }

  /** For `useSyncExternalStore`, with `read`. */
  subscribe = (watcher: () => void) => {
    this.#watchers.add(watcher);
    return () => void this.#watchers.delete(watcher);
  };

  read = (): Writing => this.#writing;

  hear(hearer: Hearer) {
    this.#hearers.add(hearer);
    hearer.waiting(this.#writing.waiting);
    return () => void this.#hearers.delete(hearer);
  }

  change(event: WritingEvent) {
    const before = this.#writing;
    this.#writing = writingReducer(before, event);
    if (this.#isClosed || this.#writing === before) return;
    const { waiting } = this.#writing;
    if (waiting !== before.waiting) for (const hearer of this.#hearers) hearer.waiting(waiting);
    for (const watcher of this.#watchers) watcher();
    if (event.type !== 'progress') this.#keep();
  }

  /** Answers once it is known what became of the message. `again` repeats an earlier press. */
  async send(message: Outgoing, post: Post, key = newKey()) {
    this.change({ type: 'pressed', key, at: new Date().toISOString(), message });
    try {
      const answer = await this.#inTurn(message.kind, () => this.#post(message, post, key));
      if (this.#isClosed) return;
      const sent = { key, message, at: new Date().toISOString(), progress: 1 };
      for (const hearer of this.#hearers) hearer.stored(sent, answer);
      this.change({ type: 'stored', keys: [key] });
    } catch (error) {
      const said = error instanceof Error ? error.message : '';
      const isKnown = error instanceof ApiError;
      console.error(`Error sending ${message.kind === 'text' ? 'message' : message.kind}:`, error);
      if (isKnown && error.cause) this.change({ type: 'unanswered', key });
      else
        this.change({
          type: 'refused',
          key,
          text: isKnown ? said : '',
          isBlocked: isKnown && !!error.blocked,
        });
    }
  }

  /** The person has signed out: nothing of theirs may be kept for the next one. */
  close() {
    this.#isClosed = true;
  }

  /** Messages of a kind arrive in their order, unless one hangs: then the next one goes ahead. */
  #inTurn<Answer>(kind: SendKind, work: () => Promise<Answer>): Promise<Answer> {
    const before = this.#turns.get(kind) ?? Promise.resolve();
    const done = before.then(work);
    const isOver = done.catch(() => {});
    this.#turns.set(
      kind,
      before.then(() => Promise.race([isOver, wait(TURN_MS)])),
    );
    return done;
  }

  async #post(message: Outgoing, post: Post, key: string) {
    const line = new AbortController();
    const giveUp = () => line.abort();
    let patience = setTimeout(giveUp, SILENCE_MS);
    const onProgress = (share: number) => {
      clearTimeout(patience);
      patience = setTimeout(giveUp, SILENCE_MS);
      this.change({ type: 'progress', key, share });
    };
    try {
      return await post(message, { key, signal: line.signal, onProgress });
    } finally {
      clearTimeout(patience);
    }
  }

  async #restore() {
    const kept = await this.#store.get(this.#storedAs).catch(() => null);
    if (kept) this.change(fromKept(kept));
  }

  #keep() {
    const kept = toKept(this.#writing);
    const done = kept ? this.#store.set(this.#storedAs, kept) : this.#store.remove(this.#storedAs);
    done.catch((error: unknown) => console.warn('[Outbox] not kept:', error));
  }
}
