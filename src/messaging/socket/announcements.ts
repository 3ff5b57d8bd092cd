import { onSessionEnd } from '../../platform/session';
import { chatWS } from './chatWS';

/**
 * What the contact hasn't been told yet, because the live line was down while the request got
 * through. Without it they would see the message only when they open the conversation again.
 */
let waiting: (() => boolean)[] = [];

/** Sends a frame now, or with the next connection. */
export function announce(send: () => boolean) {
  if (!send()) waiting.push(send);
}

chatWS.on('authenticated', () => {
  const due = waiting;
  waiting = [];
  for (const send of due) announce(send);
});

onSessionEnd(() => {
  waiting = [];
});
