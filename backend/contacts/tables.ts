import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'contacts',
  steps: [
    `-- Two rows for two people: each files the other in a circle of their own.
    CREATE TABLE contacts (
      owner_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      contact_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      circle INTEGER NOT NULL,
      PRIMARY KEY (owner_id, contact_id)
    ) STRICT, WITHOUT ROWID;
    CREATE TABLE contact_requests (
      sender_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      receiver_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      circle INTEGER NOT NULL,
      sent_at INTEGER NOT NULL,
      PRIMARY KEY (sender_id, receiver_id)
    ) STRICT, WITHOUT ROWID;
    CREATE INDEX received_requests ON contact_requests (receiver_id);
    -- Invitation links, and the codes that one phone reads from another.
    CREATE TABLE contact_tokens (
      token_hash TEXT PRIMARY KEY,
      kind TEXT NOT NULL,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      ends_at INTEGER NOT NULL
    ) STRICT;
    CREATE TABLE blocks (
      owner_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      blocked_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      blocked_at INTEGER NOT NULL,
      PRIMARY KEY (owner_id, blocked_id)
    ) STRICT, WITHOUT ROWID;`,
  ],
};
