import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'live',
  steps: [
    `-- Rooms that people were invited to with a link.
    CREATE TABLE call_rooms (
      code TEXT PRIMARY KEY,
      max_participants INTEGER NOT NULL DEFAULT 8,
      active_participants INTEGER NOT NULL DEFAULT 0,
      -- 0 while the room is open.
      ended_at INTEGER NOT NULL DEFAULT 0
    ) STRICT;`,

    `-- Calls between two people; the room of each has the same code.
    CREATE TABLE calls (
      room TEXT PRIMARY KEY,
      caller_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      callee_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      media TEXT NOT NULL,
      camera_on INTEGER NOT NULL,
      -- ringing, accepted; then declined, canceled, missed or ended.
      status TEXT NOT NULL DEFAULT 'ringing',
      rings_until INTEGER NOT NULL,
      created_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX open_calls ON calls (status) WHERE status IN ('ringing', 'accepted');

    -- Who may enter a room that isn't open to everybody who knows its code.
    CREATE TABLE call_room_members (
      code TEXT NOT NULL REFERENCES call_rooms ON DELETE CASCADE,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      PRIMARY KEY (code, user_id)
    ) STRICT, WITHOUT ROWID;
    ALTER TABLE call_rooms ADD COLUMN members_only INTEGER NOT NULL DEFAULT 0;

    CREATE TABLE call_choices (
      user_id INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
      ring_fallback INTEGER NOT NULL DEFAULT 1,
      -- By mode ("video", "meeting"): the mask and background worn last.
      effects TEXT NOT NULL DEFAULT '{}'
    ) STRICT;`,
  ],
};
