import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync, type SQLInputValue, type StatementSync } from 'node:sqlite';

type Params = Record<string, SQLInputValue>;

/**
 * The tables of one area, as an append-only list of SQL steps. A step runs once per data folder,
 * so a change to a table is a new step at the end, never an edit of an old one.
 */
export type Tables = { area: string; steps: readonly string[] };

/** All of the back end's records, in one SQLite file. */
export class Store {
  readonly #db: DatabaseSync;
  readonly #statements = new Map<string, StatementSync>();

  constructor(dataDir: string) {
    mkdirSync(dataDir, { recursive: true });
    this.#db = new DatabaseSync(join(dataDir, 'vaylo.sqlite'));
    this.#db.exec(
      'PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA foreign_keys = ON',
    );
    this.#db.exec(
      'CREATE TABLE IF NOT EXISTS steps (area TEXT PRIMARY KEY, done INTEGER NOT NULL)',
    );
  }

  prepareTables({ area, steps }: Tables) {
    const done = this.get<{ done: number }>('SELECT done FROM steps WHERE area = :area', { area });
    for (const [index, sql] of steps.entries()) {
      if (index < (done?.done ?? 0)) continue;
      this.transaction(() => {
        this.#db.exec(sql);
        this.run('INSERT OR REPLACE INTO steps (area, done) VALUES (:area, :done)', {
          area,
          done: index + 1,
        });
      });
    }
  }

  get<Row>(sql: string, params: Params = {}): Row | undefined {
    return this.#statement(sql).get(params) as Row | undefined;
  }

  all<Row>(sql: string, params: Params = {}): Row[] {
    return this.#statement(sql).all(params) as Row[];
  }

  /** How many rows there are: "notifications WHERE user_id = :userId". */
  count(rows: string, params: Params = {}): number {
    return this.get<{ count: number }>(`SELECT count(*) AS count FROM ${rows}`, params)?.count ?? 0;
  }

  /** Runs a write; answers the new row's id and the number of changed rows. */
  run(sql: string, params: Params = {}) {
    const { lastInsertRowid, changes } = this.#statement(sql).run(params);
    return { id: Number(lastInsertRowid), changes: Number(changes) };
  }

  /** Everything in `work` happens, or nothing. `work` must not wait for anything. */
  transaction<Result>(work: () => Result): Result {
    if (this.#db.isTransaction) return work();
    this.#db.exec('BEGIN IMMEDIATE');
    try {
      const result = work();
      this.#db.exec('COMMIT');
      return result;
    } catch (error) {
      this.#db.exec('ROLLBACK');
      throw error;
    }
  }

  /** The same for work that waits. Only for the start, when nobody else writes meanwhile. */
  async fill(work: () => Promise<void>) {
    this.#db.exec('BEGIN IMMEDIATE');
    try {
      await work();
      this.#db.exec('COMMIT');
    } catch (error) {
      this.#db.exec('ROLLBACK');
      throw error;
    }
  }

  close() {
    this.#db.close();
  }

  #statement(sql: string) {
    let statement = this.#statements.get(sql);
    if (!statement) {
      statement = this.#db.prepare(sql);
      this.#statements.set(sql, statement);
    }
    return statement;
  }
}
