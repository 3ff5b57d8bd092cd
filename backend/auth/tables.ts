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
    `-- 0 until the person has typed a code that was e-mailed to them. Such an account holds neither
    -- its user name nor its address: a typing error in a sign-up must not block the next attempt.
    ALTER TABLE users ADD COLUMN confirmed INTEGER NOT NULL DEFAULT 0;
    -- What follows the password: 'pin' or 'email_code'.
    ALTER TABLE users ADD COLUMN second_step TEXT NOT NULL DEFAULT 'pin';
    ALTER TABLE users ADD COLUMN suspended_until INTEGER NOT NULL DEFAULT 0;
    -- Sign-ins, links and resets in progress. A token is good for one step only.
    CREATE TABLE steps_in_progress (
      token_hash TEXT PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      step TEXT NOT NULL,
      -- The Google identity that waits to be linked, as JSON.
      google TEXT,
      expires_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX steps_in_progress_of_user ON steps_in_progress (user_id);
    CREATE TABLE codes (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      purpose TEXT NOT NULL,
      code_hash TEXT NOT NULL,
      sent_at INTEGER NOT NULL,
      expires_at INTEGER NOT NULL,
      -- When the person may ask for another one.
      resend_at INTEGER NOT NULL,
      tries INTEGER NOT NULL DEFAULT 0,
      PRIMARY KEY (user_id, purpose)
    ) STRICT;
    CREATE TABLE tries (
      name TEXT PRIMARY KEY,
      count INTEGER NOT NULL,
      ends_at INTEGER NOT NULL
    ) STRICT;
    CREATE TABLE google_identities (
      subject TEXT PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE
    ) STRICT;`,
  ],
};
