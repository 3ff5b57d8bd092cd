import { LiveSockets } from './liveSockets.ts';
import { Outbox, outboxTables } from './outbox.ts';
import { Repeats, repeatTables } from './repeats.ts';
import { Sessions, sessionTables } from './sessions.ts';
import { Store } from './store.ts';
import { Uploads } from './uploads.ts';
import { Vault } from './vault.ts';

/** What every endpoint script works with. */
export type Services = {
  store: Store;
  sessions: Sessions;
  outbox: Outbox;
  repeats: Repeats;
  uploads: Uploads;
  /** Seals what people entrust to the back end and read again. */
  vault: Vault;
  /** Reaches people whose chat connection is open. */
  sockets: LiveSockets;
  /** Where this server listens, for the stand-ins of outside services that it serves itself. */
  ownAddress: () => string;
  /** The time in milliseconds. Tests move it forward to see locks, codes and messages end. */
  now: () => number;
  moveClock: (milliseconds: number) => void;
};

export function createServices(dataDir: string, ownAddress: () => string): Services {
  let ahead = 0;
  const now = () => Date.now() + ahead;
  const store = new Store(dataDir);
  store.prepareTables(sessionTables);
  store.prepareTables(outboxTables);
  store.prepareTables(repeatTables);
  const sessions = new Sessions(store, now);
  return {
    store,
    sessions,
    sockets: new LiveSockets(sessions, now),
    outbox: new Outbox(store, now),
    repeats: new Repeats(store, now),
    uploads: new Uploads(dataDir),
    vault: new Vault(dataDir),
    ownAddress,
    now,
    moveClock: (milliseconds) => {
      ahead += milliseconds;
    },
  };
}
