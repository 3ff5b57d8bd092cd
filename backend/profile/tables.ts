import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'profile',
  steps: [
    `-- Phones that want pushes. A phone belongs to whoever signed in on it last.
    CREATE TABLE devices (
      device_id TEXT PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      -- Where the push relay reaches this phone; whoever knows it can listen.
      topic TEXT NOT NULL,
      platform TEXT NOT NULL,
      app_version TEXT NOT NULL,
      registered_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX devices_of_user ON devices (user_id);`,
  ],
};
