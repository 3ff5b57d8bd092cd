import { Refusal } from '../core/script.ts';
import { hashSecret, matchesSecret, sixDigits } from '../core/secrets.ts';
import type { Services } from '../core/services.ts';
import { type Account, findAccount } from './accounts.ts';
import {
  CODE_LIFETIME,
  CODES_SENT,
  minutesIn,
  RESEND_COOLDOWN,
  secondsIn,
  TRIES_PER_CODE,
} from './limits.ts';
import type { Language } from './rules.ts';
import { type CodePurpose, codeMail } from './texts.ts';
import { forgetTries, lockedFor, takeTry } from './tries.ts';

type Row = {
  code_hash: string;
  sent_at: number;
  expires_at: number;
  resend_at: number;
  tries: number;
};

const find = ({ store }: Services, userId: number, purpose: CodePurpose) =>
  store.get<Row>('SELECT * FROM codes WHERE user_id = :userId AND purpose = :purpose', {
    userId,
    purpose,
  });

/**
 * Counted by address: every sign-up makes a new account, so counting by account would let anybody
 * flood an address with codes, and guess at them without end.
 */
const sentName = (purpose: CodePurpose, email: string) => `codes ${purpose} ${email.toLowerCase()}`;

/** For how many milliseconds this address gets no more codes; 0 when it does. */
export const codesLockedFor = (services: Services, purpose: CodePurpose, email: string) =>
  lockedFor(services, sentName(purpose, email), CODES_SENT);

/** Seconds until the person may ask for another code; 0 when they may now. */
export function cooldown(services: Services, { id, email }: Account, purpose: CodePurpose) {
  const resendAt = find(services, id, purpose)?.resend_at ?? 0;
  const locked = codesLockedFor(services, purpose, email);
  return secondsIn(Math.max(0, resendAt - services.now(), locked));
}

/**
 * E-mails a code and answers its lifetime in seconds, or undefined when the person got too many.
 * Whoever starts over within a minute keeps the code that is already on its way; only a wish for
 * another one (`again`) sends it anew and starts the cooldown.
 */
export async function sendCode(
  services: Services,
  account: Account,
  purpose: CodePurpose,
  {
    again = false,
    language = account.preferred_lang,
  }: { again?: boolean; language?: Language } = {},
): Promise<number | undefined> {
  const { store, outbox, now } = services;
  const last = find(services, account.id, purpose);
  if (last && !again && last.tries < TRIES_PER_CODE && now() < last.sent_at + RESEND_COOLDOWN)
    return secondsIn(last.expires_at - now());
  if (takeTry(services, sentName(purpose, account.email), CODES_SENT) === undefined)
    return undefined;

  const code = sixDigits();
  const codeHash = await hashSecret(code);
  if (!findAccount(services, account.id))
    throw new Refusal({ message: 'Another sign-up has taken the place of this one' });
  store.run(
    `INSERT OR REPLACE INTO codes (user_id, purpose, code_hash, sent_at, expires_at, resend_at)
     VALUES (:userId, :purpose, :codeHash, :now, :expires, :resend)`,
    {
      userId: account.id,
      purpose,
      codeHash,
      now: now(),
      expires: now() + CODE_LIFETIME,
      resend: again ? now() + RESEND_COOLDOWN : now(),
    },
  );
  const minutes = minutesIn(CODE_LIFETIME);
  const mail = codeMail(purpose, language, { name: account.pseudo, code, minutes });
  outbox.send(account.email, mail.subject, mail.text);
  return secondsIn(CODE_LIFETIME);
}

/** Uses up a code. Answers what is wrong with it, by the code that the app knows, or nothing. */
export async function codeError(
  services: Services,
  { id: userId, email }: Account,
  purpose: CodePurpose,
  code: string,
): Promise<'invalid_code' | 'code_expired' | undefined> {
  const { store, now } = services;
  const row = find(services, userId, purpose);
  if (!row || row.expires_at <= now() || row.tries >= TRIES_PER_CODE) return 'code_expired';
  const key = { userId, purpose, codeHash: row.code_hash };
  const same = 'WHERE user_id = :userId AND purpose = :purpose AND code_hash = :codeHash';
  store.run(`UPDATE codes SET tries = tries + 1 ${same}`, key);
  if (!(await matchesSecret(code, row.code_hash)))
    return row.tries + 1 < TRIES_PER_CODE ? 'invalid_code' : 'code_expired';
  if (!store.run(`DELETE FROM codes ${same}`, key).changes) return 'code_expired';
  forgetTries(services, sentName(purpose, email));
  return undefined;
}
