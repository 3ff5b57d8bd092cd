import { keyValueStore } from '../../../platform/keyValueStore';
import { onSessionEnd } from '../../../platform/session';
import { Outbox } from './Outbox';

/** By the thread's name. */
const outboxes = new Map<string, Outbox>();

export function outboxOf(thread: string): Outbox {
  const outbox = outboxes.get(thread) ?? new Outbox(thread, keyValueStore);
  outboxes.set(thread, outbox);
  return outbox;
}

onSessionEnd(() => {
  for (const outbox of outboxes.values()) outbox.close();
  outboxes.clear();
});
