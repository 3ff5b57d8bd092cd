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
    `-- A phone has a topic for each person who signs in on it and listens to the latest one's, so that
    -- nobody takes over a stranger's phone by naming its id.
    CREATE TABLE devices_of_people (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      device_id TEXT NOT NULL,
      topic TEXT NOT NULL,
      platform TEXT NOT NULL,
      app_version TEXT NOT NULL,
      registered_at INTEGER NOT NULL,
      PRIMARY KEY (user_id, device_id)
    ) STRICT, WITHOUT ROWID;
    INSERT INTO devices_of_people
      SELECT user_id, device_id, topic, platform, app_version, registered_at FROM devices;
    DROP TABLE devices;
    ALTER TABLE devices_of_people RENAME TO devices;`,
  ],
};
