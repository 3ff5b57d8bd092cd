import type { Services } from '../core/services.ts';
import { HOUR, MINUTE } from '../core/time.ts';
import { MAIN_ACCOUNTS } from '../demo/accounts.ts';
import { findPersonByPseudo } from '../profile/people.ts';
import { addEvent } from './events.ts';
import { dayIn, keepZone, timeIn, zoneOf } from './zones.ts';

const NOTES = {
  lea: 'Call the tile shop about the samples',
  marco: 'Take the bike to the workshop',
};

/** Who meets whom, in hours from the coming noon; both have it in their agendas. */
const MEETINGS = [
  {
    owner: 'lea',
    guest: 'sofia',
    hours: 3,
    title: 'Colours for the music room',
    type: 'video_call',
  },
  { owner: 'lea', guest: 'tom', hours: 25, title: 'Lighting for the hallway', type: 'phone' },
  { owner: 'lea', guest: 'camille', hours: 72, title: 'Kitchen, first look', type: 'in_person' },
  { owner: 'marco', guest: 'lea', hours: 49, title: 'Menu for the opening', type: 'video_call' },
  { owner: 'marco', guest: 'diego', hours: 98, title: 'Sound for the terrace', type: 'in_person' },
] as const;

const WORK = [
  ['09:00', '12:30'],
  ['14:00', '18:00'],
];

/**
 * One reminder each that is due at once: the first thing that a new data folder shows. Both have
 * hours that others can book, and a few appointments ahead.
 */
export function addDemo(services: Services) {
  const idOf = (pseudo: string) => findPersonByPseudo(services, pseudo)?.id ?? 0;
  for (const { pseudo } of MAIN_ACCOUNTS) {
    const userId = idOf(pseudo);
    const zone = zoneOf(services, userId);
    keepZone(services, userId, zone);
    services.store.run(
      `INSERT INTO reminders (user_id, reminder_date, reminder_time, note, due_at)
       VALUES (:userId, :day, :clock, :note, :now)`,
      {
        userId,
        day: dayIn(zone, services.now()),
        clock: `${timeIn(zone, services.now()).slice(0, 5)}:00`,
        note: NOTES[pseudo as keyof typeof NOTES],
        now: services.now(),
      },
    );
    for (const day of [0, 1, 2, 3, 4])
      for (const [start = '', end = ''] of WORK)
        services.store.run(
          `INSERT INTO availability (user_id, day_of_week, start_time, end_time)
           VALUES (:userId, :day, :start, :end)`,
          { userId, day, start, end },
        );
  }
  const noon = Math.ceil(services.now() / (12 * HOUR)) * 12 * HOUR;
  for (const { owner, guest, hours, title, type } of MEETINGS) {
    const starts_at = noon + hours * HOUR;
    addEvent(services, {
      owner_id: idOf(owner),
      guest_id: idOf(guest),
      starts_at,
      ends_at: starts_at + 45 * MINUTE,
      title,
      type,
    });
  }
}
