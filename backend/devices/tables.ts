import type { Tables } from '../core/store.ts';

export const tables: Tables = {
  area: 'linkedDevices',
  steps: [
    `CREATE TABLE linked_devices (
      device_id TEXT PRIMARY KEY,
      user_id INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      name TEXT NOT NULL,
      platform TEXT NOT NULL,
      -- The session that ends when the device is revoked, and the other way round.
      token_hash TEXT NOT NULL REFERENCES sessions ON DELETE CASCADE,
      linked_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX linked_devices_of_user ON linked_devices (user_id);`,
  ],
};
