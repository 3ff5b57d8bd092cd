import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'notifications',
  steps: [
    `CREATE TABLE notifications (
      id INTEGER PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      type TEXT NOT NULL,
      -- Whom the notice is about.
      actor_id INTEGER REFERENCES users ON DELETE SET NULL,
      preview TEXT NOT NULL DEFAULT '',
      created_at INTEGER NOT NULL,
      -- Seen in the list, and opened.
      is_seen INTEGER NOT NULL DEFAULT 0,
      is_read INTEGER NOT NULL DEFAULT 0
    ) STRICT;
    CREATE INDEX notifications_of_user ON notifications (user_id, id);
    CREATE INDEX new_notifications ON notifications (user_id) WHERE is_seen = 0 AND is_read = 0;`,

    `CREATE TABLE muted_actors (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      actor_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (user_id, actor_id)
    ) STRICT, WITHOUT ROWID;
    CREATE TABLE notification_channels (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      type TEXT NOT NULL,
      channel TEXT NOT NULL,
      PRIMARY KEY (user_id, type)
    ) STRICT, WITHOUT ROWID;`,
  ],
};
