import type { Store, Tables } from './store.ts';

export type Mail = { id: number; to: string; subject: string; text: string; sent_at: number };

export const outboxTables: Tables = {
  area: 'outbox',
  steps: [
    `CREATE TABLE mails (
      id INTEGER PRIMARY KEY,
      "to" TEXT NOT NULL,
      subject TEXT NOT NULL,
      text TEXT NOT NULL,
      sent_at INTEGER NOT NULL
    ) STRICT;`,
  ],
};

const KEPT = 200;

/** E-mails go nowhere from a development machine: they are kept here and shown under /outbox. */
export class Outbox {
  readonly #store: Store;
  readonly #now: () => number;
  /** Hears of every e-mail, so that a developer reads its code where the back end runs. */
  onSent?: (mail: Pick<Mail, 'to' | 'subject' | 'text'>) => void;

  constructor(store: Store, now: () => number) {
    this.#store = store;
    this.#now = now;
  }

  send(to: string, subject: string, text: string) {
    const { id } = this.#store.run(
      'INSERT INTO mails ("to", subject, text, sent_at) VALUES (:to, :subject, :text, :now)',
      { to, subject, text, now: this.#now() },
    );
    this.#store.run('DELETE FROM mails WHERE id <= :oldest', { oldest: id - KEPT });
    this.onSent?.({ to, subject, text });
  }

  latest(to?: string): Mail[] {
    return this.#store.all<Mail>(
      'SELECT * FROM mails WHERE :to IS NULL OR "to" = :to ORDER BY id DESC LIMIT 50',
      { to: to ?? null },
    );
  }
}
