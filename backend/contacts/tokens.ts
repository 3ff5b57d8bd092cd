import { randomBytes } from 'node:crypto';
import type { Services } from '../core/services.ts';
import { hashToken } from '../core/sessions.ts';
import { DAY, MINUTE } from '../core/time.ts';

/** An invitation is also typed by hand, so it is shorter; it is sent round and works until its end. */
const KINDS = {
  invitation: { bytes: 8, lasts: 7 * DAY },
  qr: { bytes: 32, lasts: 10 * MINUTE },
};

export type TokenKind = keyof typeof KINDS;

export function issueToken({ store, now }: Services, kind: TokenKind, userId: number) {
  const { bytes, lasts } = KINDS[kind];
  const token = randomBytes(bytes).toString('hex');
  const ends_at = now() + lasts;
  store.run('DELETE FROM contact_tokens WHERE ends_at <= :now', { now: now() });
  store.run(
    `INSERT INTO contact_tokens (token_hash, kind, user_id, ends_at)
     VALUES (:hash, :kind, :userId, :ends_at)`,
    { hash: hashToken(token), kind, userId, ends_at },
  );
  return { token, ends_at };
}

/** Whose token it is, while it lasts. Phones read codes in either letter case. */
export const findTokenOwner = ({ store, now }: Services, kind: TokenKind, token: string) =>
  store.get<{ id: number }>(
    `SELECT user_id AS id FROM contact_tokens
     WHERE token_hash = :hash AND kind = :kind AND ends_at > :now`,
    { hash: hashToken(token.toLowerCase()), kind, now: now() },
  )?.id;

export function endToken({ store }: Services, token: string) {
  store.run('DELETE FROM contact_tokens WHERE token_hash = :hash', {
    hash: hashToken(token.toLowerCase()),
  });
}
