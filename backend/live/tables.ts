import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'lives',
  steps: [
    `CREATE TABLE lives (
      room TEXT PRIMARY KEY,
      streamer_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      title TEXT NOT NULL,
      access TEXT NOT NULL,
      -- Of a private live; hashed.
      password TEXT,
      event_id INTEGER,
      max_participants INTEGER NOT NULL DEFAULT 0,
      -- Whoever publishes has to know it.
      ingest_key TEXT NOT NULL,
      likes INTEGER NOT NULL DEFAULT 0,
      -- The pause in force, as JSON.
      pause TEXT,
      pinned INTEGER,
      -- The demo people's videos, played while somebody looks.
      loop TEXT,
      started_at INTEGER NOT NULL,
      ended_at INTEGER
    ) STRICT;
    CREATE INDEX running_lives ON lives (started_at) WHERE ended_at IS NULL;
    CREATE INDEX lives_of_streamer ON lives (streamer_id);

    -- Who has given the password.
    CREATE TABLE live_guests (
      room TEXT NOT NULL REFERENCES lives ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (room, user_id)
    ) STRICT, WITHOUT ROWID;

    -- Roles and sanctions; whoever just watches has no row.
    CREATE TABLE live_members (
      room TEXT NOT NULL REFERENCES lives ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      role TEXT NOT NULL DEFAULT 'spectator',
      is_expelled INTEGER NOT NULL DEFAULT 0,
      suspended_until INTEGER NOT NULL DEFAULT 0,
      PRIMARY KEY (room, user_id)
    ) STRICT, WITHOUT ROWID;

    CREATE TABLE live_lines (
      id INTEGER PRIMARY KEY,
      room TEXT NOT NULL REFERENCES lives ON DELETE CASCADE,
      sender_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      type TEXT NOT NULL,
      text TEXT NOT NULL,
      -- Hundred-millionths of a coin, with a gift.
      gift INTEGER NOT NULL DEFAULT 0,
      sent_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX live_lines_of_room ON live_lines (room, id);

    CREATE TABLE streamers (
      user_id INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      settings TEXT NOT NULL DEFAULT '{}'
    ) STRICT;
    CREATE TABLE stream_keys (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      platform TEXT NOT NULL,
      -- Sealed: see core/vault.ts.
      sealed_key TEXT NOT NULL DEFAULT '',
      enabled INTEGER NOT NULL DEFAULT 0,
      PRIMARY KEY (user_id, platform)
    ) STRICT, WITHOUT ROWID;`,
  ],
};
