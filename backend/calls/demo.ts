import type { Services } from '../core/services.ts';

/** A room for each answer that an invitation to a call can get. */
export function addDemo({ store, now }: Services) {
  store.run("INSERT INTO call_rooms (code) VALUES ('demo-open')");
  store.run("INSERT INTO call_rooms (code, active_participants) VALUES ('demo-full', 8)");
  store.run("INSERT INTO call_rooms (code, ended_at) VALUES ('demo-ended', :now)", { now: now() });
}
