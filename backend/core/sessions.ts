import { createHash, randomBytes } from 'node:crypto';
import type { Store, Tables } from './store.ts';

export type Session = {
  userId: number;
  tokenHash: string;
  /** Until the profile is complete nobody knows whether the person is of age. */
  isComplete: boolean;
};

export const sessionTables: Tables = {
  area: 'sessions',
  steps: [
    `CREATE TABLE sessions (
      token_hash TEXT PRIMARY KEY,
      user_id INTEGER NOT NULL,
      created_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX sessions_of_user ON sessions (user_id);`,
  ],
};

export const hashToken = (token: string) => createHash('sha256').update(token).digest('hex');

export const newToken = () => randomBytes(32).toString('hex');

/** Bearer tokens of signed-in users. Only their hashes are kept. */
export class Sessions {
  readonly #store: Store;
  readonly #now: () => number;

  constructor(store: Store, now: () => number) {
    this.#store = store;
    this.#now = now;
  }

  start(userId: number): string {
    const token = newToken();
    this.#store.run(
      'INSERT INTO sessions (token_hash, user_id, created_at) VALUES (:hash, :userId, :now)',
      { hash: hashToken(token), userId, now: this.#now() },
    );
    return token;
  }

  find(token: string): Session | undefined {
    const tokenHash = hashToken(token);
    const row = this.#store.get<{ user_id: number; finalise_profile: number }>(
      `SELECT user_id, finalise_profile FROM sessions JOIN users ON users.id = user_id
       WHERE token_hash = :tokenHash`,
      { tokenHash },
    );
    return row && { userId: row.user_id, tokenHash, isComplete: row.finalise_profile !== 0 };
  }

  isOpen(session: Session): boolean {
    return !!this.#store.get('SELECT 1 FROM sessions WHERE token_hash = :hash', {
      hash: session.tokenHash,
    });
  }

  end(session: Pick<Session, 'tokenHash'>) {
    this.#store.run('DELETE FROM sessions WHERE token_hash = :hash', { hash: session.tokenHash });
  }

  endAll(userId: number) {
    this.#store.run('DELETE FROM sessions WHERE user_id = :userId', { userId });
  }
}
