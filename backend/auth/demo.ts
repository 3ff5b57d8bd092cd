import { hashSecret } from '../core/secrets.ts';
import type { Services } from '../core/services.ts';
import { DAY } from '../core/time.ts';
import {
  DEMO_PASSWORD,
  DEMO_PIN,
  type DemoPerson,
  MAIN_ACCOUNTS,
  OTHER_PEOPLE,
  SIGN_IN_CASES,
} from '../demo/accounts.ts';
import { changeProfile } from '../profile/profiles.ts';
import { FOREVER, passwordTries, pinTries } from './accounts.ts';
import { PASSWORD_TRIES, PIN_TRIES } from './limits.ts';

export async function addDemo(services: Services) {
  const { store, now } = services;
  // Slow on purpose, so each secret is hashed once for everybody.
  const [password, pin] = await Promise.all([hashSecret(DEMO_PASSWORD), hashSecret(DEMO_PIN)]);

  const add = (pseudo: string, email: string, language: string, photo: string) =>
    store.run(
      `INSERT INTO users (pseudo, email, password_hash, pin_hash, preferred_lang, photo,
         finalise_profile, confirmed, created_at)
       VALUES (:pseudo, :email, :password, :pin, :language, :photo, 1, 1, :now)`,
      { pseudo, email, password, pin, language, photo, now: now() },
    ).id;

  const addPerson = (person: DemoPerson) => {
    const { pseudo, email, language, ring, ...profile } = person;
    const id = add(pseudo, email, language, `${pseudo}.webp`);
    changeProfile(services, id, {
      ...profile,
      preference_ring_colors: ring,
      visibility: { prenom: true, pays: true, profession: true },
    });
  };

  const change = (pseudo: string, change: string) =>
    store.run(`UPDATE users SET ${change} WHERE pseudo = :pseudo`, { pseudo });

  const lock = (name: string, count: number) =>
    store.run('INSERT INTO tries (name, count, ends_at) VALUES (:name, :count, :ends)', {
      name,
      count,
      ends: now() + 3 * DAY,
    });

  store.transaction(() => {
    for (const person of [...MAIN_ACCOUNTS, ...OTHER_PEOPLE]) addPerson(person);
    const ids = new Map<string, number>();
    for (const { pseudo, email } of SIGN_IN_CASES)
      ids.set(pseudo, add(pseudo, email, 'en', 'default.webp'));
    change('code', "second_step = 'email_code'");
    change('newpin', 'pin_hash = NULL');
    change('incomplete', 'finalise_profile = 0');
    change('suspended', `suspended_until = ${now() + 30 * DAY}`);
    change('banned', `suspended_until = ${FOREVER}`);
    lock(passwordTries('locked@vaylo.test'), PASSWORD_TRIES.most);
    lock(pinTries(ids.get('pinlocked') ?? 0), PIN_TRIES.most);
  });
}
