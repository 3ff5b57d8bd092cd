import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'store',
  steps: [
    `-- Emoji packs stand with the chats that use them.
    CREATE TABLE owned_items (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      type TEXT NOT NULL,
      item INTEGER NOT NULL,
      PRIMARY KEY (user_id, type, item)
    ) STRICT, WITHOUT ROWID;
    CREATE INDEX sold_items ON owned_items (type, item);
    CREATE TABLE listings (
      id INTEGER PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      name TEXT NOT NULL,
      picture TEXT NOT NULL,
      -- Euro cents.
      price INTEGER NOT NULL
    ) STRICT;`,
  ],
};
