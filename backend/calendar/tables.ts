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

    `ALTER TABLE reminders ADD COLUMN offset_min INTEGER NOT NULL DEFAULT 0;

    CREATE TABLE agendas (
      user_id INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      -- The clock by which this person's hours and days are meant.
      timezone TEXT NOT NULL,
      blocked_weekdays TEXT NOT NULL DEFAULT '[]'
    ) STRICT;
    CREATE TABLE availability (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      day_of_week INTEGER NOT NULL,
      start_time TEXT NOT NULL,
      end_time TEXT NOT NULL
    ) STRICT;
    CREATE INDEX availability_of_user ON availability (user_id);
    CREATE TABLE blocked_dates (
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      date TEXT NOT NULL,
      reason TEXT NOT NULL,
      PRIMARY KEY (user_id, date)
    ) STRICT, WITHOUT ROWID;

    CREATE TABLE events (
      id INTEGER PRIMARY KEY,
      owner_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      guest_id INTEGER REFERENCES users ON DELETE CASCADE,
      starts_at INTEGER NOT NULL,
      ends_at INTEGER NOT NULL,
      title TEXT NOT NULL,
      description TEXT NOT NULL,
      type TEXT NOT NULL,
      room TEXT,
      visitor TEXT,
      created_at INTEGER NOT NULL,
      cancelled_at INTEGER
    ) STRICT;
    CREATE INDEX events_of_owner ON events (owner_id, starts_at);
    CREATE INDEX events_of_guest ON events (guest_id, starts_at) WHERE guest_id IS NOT NULL;

    CREATE TABLE timesheet (
      id INTEGER PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      work_date TEXT NOT NULL,
      start_time TEXT NOT NULL,
      end_time TEXT NOT NULL,
      note TEXT NOT NULL
    ) STRICT;
    CREATE INDEX timesheet_of_user ON timesheet (user_id, work_date);

    CREATE TABLE booking_links (
      token TEXT PRIMARY KEY,
      owner_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      title TEXT NOT NULL,
      duration INTEGER NOT NULL,
      type TEXT NOT NULL,
      description TEXT NOT NULL,
      created_at INTEGER NOT NULL
    ) STRICT, WITHOUT ROWID;`,
  ],
};
