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
  ],
};
