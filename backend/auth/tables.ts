import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'auth',
  steps: [
    `CREATE TABLE users (
      id INTEGER PRIMARY KEY,
      pseudo TEXT NOT NULL COLLATE NOCASE UNIQUE,
      email TEXT NOT NULL COLLATE NOCASE UNIQUE,
      password_hash TEXT,
      pin_hash TEXT,
      preferred_lang TEXT NOT NULL DEFAULT 'en',
      -- A file name under /profilePhoto/.
      photo TEXT NOT NULL DEFAULT 'default.webp',
      -- 0 until the person has completed the profile.
      finalise_profile INTEGER NOT NULL DEFAULT 0,
      -- Identity, address and description as JSON, by the names that the app uses.
      profile TEXT NOT NULL DEFAULT '{}',
      created_at INTEGER NOT NULL,
      -- The last sign of life; 0 after the app said that it went to the background.
      seen_at INTEGER NOT NULL DEFAULT 0
    ) STRICT;`,
  ],
};
