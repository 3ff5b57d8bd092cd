import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { hashToken, newToken } from '../core/sessions.ts';
import { STEP_LIFETIME } from './limits.ts';

/** What the holder of the token may do next. */
type Step = 'email_code' | 'pin' | 'create_pin' | 'link_google' | 'reset_password';

type StepInProgress = { tokenHash: string; userId: number; google: string | null };

/** Starts a step and answers its token. */
export function beginStep(
  { store, now }: Services,
  userId: number,
  step: Step,
  google: string | null = null,
) {
  const token = newToken();
  store.run('DELETE FROM steps_in_progress WHERE expires_at <= :now', { now: now() });
  store.run(
    `INSERT INTO steps_in_progress (token_hash, user_id, step, google, expires_at)
     VALUES (:hash, :userId, :step, :google, :expires)`,
    { hash: hashToken(token), userId, step, google, expires: now() + STEP_LIFETIME },
  );
  return token;
}

type HandedBack = { temp_token: string; user_id?: number | string };

export function lookUpStep({ store, now }: Services, back: HandedBack, step: Step) {
  return store.get<StepInProgress>(
    `SELECT token_hash AS tokenHash, user_id AS userId, google FROM steps_in_progress
     WHERE token_hash = :hash AND step = :step AND expires_at > :now
       AND user_id = coalesce(:userId, user_id)`,
    {
      hash: hashToken(back.temp_token),
      step,
      userId: back.user_id === undefined ? null : Number(back.user_id),
      now: now(),
    },
  );
}

export function findStep(services: Services, back: HandedBack, step: Step): StepInProgress {
  const found = lookUpStep(services, back, step);
  if (!found) throw new Refusal({ error: 'session_expired' });
  return found;
}

/** Ends a step that was passed. Of two requests with the same token only the first gets through. */
export function endStep({ store }: Services, { tokenHash }: StepInProgress) {
  const { changes } = store.run('DELETE FROM steps_in_progress WHERE token_hash = :tokenHash', {
    tokenHash,
  });
  if (!changes) throw new Refusal({ error: 'session_expired' });
}
