import type { Services } from '../core/services.ts';

/** Stands in the link with which somebody invites others to Vaylo. */
export const referralCode = (userId: number) => `VAY${String(userId).padStart(5, '0')}`;

/** Notes who brought a new person; a code that nobody has is no reason to refuse them. */
export function addReferral({ store }: Services, userId: number, code: string) {
  const referrer = Number(/^VAY(\d{5,12})$/i.exec(code.trim())?.[1]);
  if (!referrer || referrer === userId) return;
  store.run(
    `INSERT OR IGNORE INTO referrals (user_id, referrer_id)
     SELECT :userId, id FROM users WHERE id = :referrer AND confirmed = 1`,
    { userId, referrer },
  );
}
