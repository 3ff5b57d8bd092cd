import { type Call, forUser, type Script } from '../core/script.ts';
import type { Session } from '../core/sessions.ts';

const seenAt = ({ caller, services }: Call<unknown, Session>, time: number) => {
  services.store.run('UPDATE users SET seen_at = :time WHERE id = :id', {
    id: caller.userId,
    time,
  });
};

export const ApiPresence: Script = {
  ping: forUser({}, (call) => seenAt(call, call.services.now())),
  offline: forUser({}, (call) => seenAt(call, 0)),
};
