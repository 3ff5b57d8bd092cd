import { matchesSecret } from '../core/secrets.ts';
import type { Services } from '../core/services.ts';
import type { Language } from './rules.ts';

export type Account = {
  id: number;
  pseudo: string;
  email: string;
  password_hash: string | null;
  pin_hash: string | null;
  preferred_lang: Language;
  photo: string;
  finalise_profile: number;
  /** Personal data and settings as JSON. */
  profile: string;
  created_at: number;
  confirmed: number;
  second_step: 'pin' | 'email_code';
  suspended_until: number;
};

/** A suspension without end: the last moment that a date can hold. */
export const FOREVER = 8.64e15;

export const findAccount = ({ store }: Services, id: number) =>
  store.get<Account>('SELECT * FROM users WHERE id = :id', { id });

export const findAccountByEmail = ({ store }: Services, email: string) =>
  store.get<Account>('SELECT * FROM users WHERE email = :email', { email });

/** Whether a confirmed account holds the user name or the address. */
export const isTaken = ({ store }: Services, column: 'pseudo' | 'email', value: string) =>
  !!store.get(`SELECT 1 FROM users WHERE ${column} = :value AND confirmed = 1`, { value });

type NewAccount = {
  pseudo: string;
  email: string;
  preferred_lang: Language;
  password_hash: string | null;
};

/** Makes an account in place of unconfirmed ones with the same name or address. */
export function createAccount({ store, now }: Services, account: NewAccount) {
  return store.transaction(() => {
    const { pseudo, email } = account;
    // Counted before the deletion: with the number of a replaced account a code that is still being
    // made for it would open the new one, which has another address.
    const last = store.get<{ id: number | null }>('SELECT max(id) AS id FROM users')?.id ?? 0;
    store.run('DELETE FROM users WHERE confirmed = 0 AND (pseudo = :pseudo OR email = :email)', {
      pseudo,
      email,
    });
    return store.run(
      `INSERT INTO users (id, pseudo, email, preferred_lang, password_hash, created_at)
       VALUES (:id, :pseudo, :email, :preferred_lang, :password_hash, :now)`,
      { ...account, id: last + 1, now: now() },
    ).id;
  });
}

/** Compared when there is no such account or password, so that the answer takes as long. */
const NOBODY = `${'0'.repeat(32)}:${'0'.repeat(64)}`;

export const matchesPassword = (account: Account | undefined, password: string) =>
  matchesSecret(password, account?.password_hash ?? NOBODY);

/** "lea@vaylo.test" becomes "l•••a@vaylo.test". */
export function maskEmail(email: string) {
  const at = email.lastIndexOf('@');
  const name = email.slice(0, at);
  return `${name.slice(0, 1)}•••${name.length > 2 ? name.slice(-1) : ''}${email.slice(at)}`;
}

export const passwordTries = (email: string) => `password ${email.toLowerCase()}`;
export const pinTries = (id: number) => `pin ${id}`;

/** After a reset nobody who knew the old secret stays signed in or halfway in. */
export function endEverySession({ store, sessions }: Services, id: number) {
  sessions.endAll(id);
  store.run('DELETE FROM steps_in_progress WHERE user_id = :id', { id });
}
