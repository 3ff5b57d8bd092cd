import { randomBytes } from 'node:crypto';
import type { Services } from '../core/services.ts';
import { HOUR } from '../core/time.ts';
import { findPersonByPseudo } from '../profile/people.ts';

/** Two people are always live, so that nobody finds an empty page. */
const LIVES = [
  { who: 'sofia', title: 'Rain, cat, deadline', loop: 'loop-rain-and-the-cat', likes: 128 },
  { who: 'jonas', title: 'Waves after dark', loop: 'loop-glowing-waves', likes: 341 },
];

const LINES = [
  { who: 'camille', text: 'I could watch this all evening.' },
  { who: 'tom', text: 'Is that your window?' },
  { who: 'anna', text: 'Hello from Köln!' },
];

export function addDemo(services: Services) {
  const { store, now } = services;
  const idOf = (pseudo: string) => findPersonByPseudo(services, pseudo)?.id ?? 0;
  for (const { who, title, loop, likes } of LIVES) {
    const room = `demo-${who}`;
    store.run(
      `INSERT INTO lives (room, streamer_id, title, access, ingest_key, likes, loop, started_at)
       VALUES (:room, :streamer, :title, 'public', :key, :likes, :loop, :start)`,
      {
        room,
        streamer: idOf(who),
        title,
        key: randomBytes(16).toString('hex'),
        likes,
        loop,
        start: now() - HOUR,
      },
    );
    for (const line of LINES)
      store.run(
        `INSERT INTO live_lines (room, sender_id, type, text, sent_at)
         VALUES (:room, :sender, 'message', :text, :now)`,
        { room, sender: idOf(line.who), text: line.text, now: now() },
      );
  }
}
