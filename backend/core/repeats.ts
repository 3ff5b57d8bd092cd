import type { Store, Tables } from './store.ts';
import { DAY } from './time.ts';

export const repeatTables: Tables = {
  area: 'repeats',
  steps: [
    `CREATE TABLE repeats (
      user_id INTEGER NOT NULL,
      -- The script and action with the key that the app gave to one press.
      request TEXT NOT NULL,
      status INTEGER NOT NULL,
      body TEXT NOT NULL,
      at INTEGER NOT NULL,
      PRIMARY KEY (user_id, request)
    ) STRICT, WITHOUT ROWID;
    CREATE INDEX old_repeats ON repeats (at);`,
  ],
};

export type Reply = { status: number; body: object };

const KEPT = 2 * DAY;

/**
 * First answers to requests that create or move something. A phone whose answer was lost asks
 * again, and some browsers do so by themselves: the repeat gets the first answer, and nothing
 * happens twice.
 */
export class Repeats {
  readonly #store: Store;
  readonly #now: () => number;
  readonly #running = new Map<string, Promise<Reply>>();

  constructor(store: Store, now: () => number) {
    this.#store = store;
    this.#now = now;
  }

  async once(userId: number, request: string, work: () => Promise<Reply>): Promise<Reply> {
    const known = this.#find(userId, request);
    if (known) return known;
    const name = `${userId} ${request}`;
    const running = this.#running.get(name) ?? this.#first(userId, request, work);
    this.#running.set(name, running);
    try {
      return await running;
    } finally {
      this.#running.delete(name);
    }
  }

  async #first(userId: number, request: string, work: () => Promise<Reply>) {
    const { status, body } = await work();
    const now = this.#now();
    this.#store.run(
      `INSERT OR IGNORE INTO repeats (user_id, request, status, body, at)
       VALUES (:userId, :request, :status, :body, :now)`,
      { userId, request, status, body: JSON.stringify(body), now },
    );
    this.#store.run('DELETE FROM repeats WHERE at < :oldest', { oldest: now - KEPT });
    return { status, body };
  }

  #find(userId: number, request: string): Reply | undefined {
    const row = this.#store.get<{ status: number; body: string }>(
      'SELECT status, body FROM repeats WHERE user_id = :userId AND request = :request',
      { userId, request },
    );
    return row && { status: row.status, body: JSON.parse(row.body) };
  }
}
