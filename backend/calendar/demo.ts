import type { Services } from '../core/services.ts';
import { MAIN_ACCOUNTS } from '../demo/accounts.ts';
import { findPersonByPseudo } from '../profile/people.ts';

const NOTES = {
  lea: 'Call the tile shop about the samples',
  marco: 'Take the bike to the workshop',
};

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** One reminder each that is due at once: the first thing that a new data folder shows. */
export function addDemo(services: Services) {
  const time = new Date(services.now());
  const day = [time.getFullYear(), time.getMonth() + 1, time.getDate()].map(twoDigits).join('-');
  const clock = `${[time.getHours(), time.getMinutes()].map(twoDigits).join(':')}:00`;
  for (const { pseudo } of MAIN_ACCOUNTS)
    services.store.run(
      `INSERT INTO reminders (user_id, reminder_date, reminder_time, note, due_at)
       VALUES (:userId, :day, :clock, :note, :now)`,
      {
        userId: findPersonByPseudo(services, pseudo)?.id ?? 0,
        day,
        clock,
        note: NOTES[pseudo as keyof typeof NOTES],
        now: services.now(),
      },
    );
}
