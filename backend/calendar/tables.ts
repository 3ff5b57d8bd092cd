import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'calendar',
  steps: [
    `CREATE TABLE reminders (
      id INTEGER PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      -- The day and time on the person's own clock, as they are shown.
      reminder_date TEXT NOT NULL,
      reminder_time TEXT NOT NULL,
      note TEXT NOT NULL DEFAULT '',
      -- The same moment for the server, less the lead time: phones ask every 30 seconds.
      due_at INTEGER NOT NULL,
      acknowledged INTEGER NOT NULL DEFAULT 0
    ) STRICT;
    CREATE INDEX open_reminders ON reminders (user_id, due_at) WHERE acknowledged = 0;`,
  ],
};
