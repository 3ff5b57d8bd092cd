import type { Presence } from '../../src/server/contracts/profile.ts';
import type { Answers, Call } from '../core/script.ts';
import type { Session } from '../core/sessions.ts';

const seenAt = ({ caller, services }: Call<unknown, Session>, time: number) => {
  services.store.run('UPDATE users SET seen_at = :time WHERE id = :id', {
    id: caller.userId,
    time,
  });
};

export const ApiPresence: Answers<Presence> = {
  ping: { input: {}, run: (call) => seenAt(call, call.services.now()) },
  offline: { input: {}, run: (call) => seenAt(call, 0) },
};
