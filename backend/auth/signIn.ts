import type { GoogleProfile, UserRecord } from '../../src/platform/userRecord.ts';
import type { NewSession, SecondStep } from '../../src/server/contracts/auth.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { subscriptionOf } from '../money/plans.ts';
import { photoUrl } from '../profile/people.ts';
import type { Profile } from '../profile/profiles.ts';
import { type Account, FOREVER, findAccount, maskEmail, pinTries } from './accounts.ts';
import { codesLockedFor, sendCode } from './codes.ts';
import { daysIn, hoursIn, minutesIn, PIN_TRIES } from './limits.ts';
import { beginStep } from './stepsInProgress.ts';
import { refusalText } from './texts.ts';
import { lockedFor } from './tries.ts';

type Asked = { services: Services; origin: string };

export const tooManyAttempts = (account: Pick<Account, 'preferred_lang'>, lockedMs: number) =>
  new Refusal({
    error: 'too_many_attempts',
    message: refusalText('too_many_attempts', account.preferred_lang),
    lockout_hours: hoursIn(lockedMs),
  });

function refuseSuspended({ suspended_until, preferred_lang }: Account, now: number) {
  if (suspended_until <= now) return;
  const error = suspended_until === FOREVER ? 'account_permanently_banned' : 'account_banned';
  const details = error === 'account_banned' && { remaining_days: daysIn(suspended_until - now) };
  const message = refusalText(error, preferred_lang, details || {});
  throw new Refusal({ error, message, ...details });
}

/** What follows a right password or Google account: the PIN or an e-mailed code. */
export async function askSecondStep(
  { services, origin }: Asked,
  account: Account,
  google?: GoogleProfile,
): Promise<SecondStep> {
  refuseSuspended(account, services.now());
  const { id, pseudo: username } = account;
  if (account.second_step === 'pin' && account.pin_hash) {
    const locked = lockedFor(services, pinTries(id), PIN_TRIES);
    if (locked) {
      const details = { lockout_minutes: minutesIn(locked) };
      const message = refusalText('pin_locked', account.preferred_lang, details);
      throw new Refusal({ error: 'pin_locked', message, ...details });
    }
    return {
      next_step: 'pin',
      temp_token: beginStep(services, id, 'pin'),
      user_id: id,
      username,
      profilePhoto: account.photo,
      profile_photo_url: photoUrl(origin, account.photo),
    };
  }
  return {
    ...(await askEmailedCode(services, account)),
    next_step: 'email_code',
    google_profile: google,
  };
}

export async function askEmailedCode(services: Services, account: Account): Promise<SecondStep> {
  const lifetime = await sendCode(services, account, 'sign_in');
  if (lifetime === undefined)
    throw tooManyAttempts(account, codesLockedFor(services, 'sign_in', account.email));
  return {
    temp_token: beginStep(services, account.id, 'email_code'),
    user_id: account.id,
    username: account.pseudo,
    email_masked: maskEmail(account.email),
    code_expires_in: lifetime,
  };
}

/** The end of every sign-in: a session and the record that the app keeps of its user. */
export function startSession({ services, origin }: Asked, userId: number): NewSession {
  const account = findAccount(services, userId);
  if (!account) throw new Refusal({ error: 'session_expired' });
  refuseSuspended(account, services.now());
  const profile = JSON.parse(account.profile) as Profile;
  const user: UserRecord = {
    id_utilisateur: account.id,
    pseudo: account.pseudo,
    pseudo_utilisateur: account.pseudo,
    profilePhoto: account.photo,
    profile_photo_url: photoUrl(origin, account.photo),
    finalise_profile: account.finalise_profile,
    subscription: subscriptionOf(services, account.id),
    pays: profile.pays,
    nationalite: profile.nationalite,
    cp: profile.cp,
  };
  return { token: services.sessions.start(account.id), user };
}
