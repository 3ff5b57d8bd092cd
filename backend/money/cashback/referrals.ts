import type { Services } from '../../core/services.ts';
import { DAY } from '../../core/time.ts';

/** The share of what people pay that goes to whoever brought them. */
const ONE_IN = 10;

export type Referral = {
  id: number;
  pseudo: string;
  photo: string;
  created_at: number;
  /** Euro cents. */
  earned: number;
};

export const referralsOf = ({ store }: Services, userId: number) =>
  store.all<Referral>(
    `SELECT id, pseudo, photo, created_at,
       (SELECT coalesce(sum(price / ${ONE_IN}), 0) FROM orders
        WHERE user_id = users.id AND state = 'paid') AS earned
     FROM referrals JOIN users ON users.id = referrals.user_id
     WHERE referrer_id = :userId AND confirmed = 1 ORDER BY id DESC`,
    { userId },
  );

export type Payout = { id: number; method: string; amount: number; created_at: number };

export const payoutsOf = ({ store }: Services, userId: number) =>
  store.all<Payout>('SELECT * FROM payouts WHERE user_id = :userId ORDER BY id DESC', { userId });

const EVERY = 30 * DAY;
const LEAST = 1000;

/** Pays what has come together, at most once a month. Nobody's money leaves a development back end. */
export function payOut(services: Services, userId: number, method: string, pending: number) {
  const [last] = payoutsOf(services, userId);
  const now = services.now();
  if (method === 'none' || pending < LEAST || (last && now - last.created_at < EVERY)) return;
  services.store.run(
    `INSERT INTO payouts (user_id, method, amount, created_at)
     VALUES (:userId, :method, :pending, :now)`,
    { userId, method, pending, now },
  );
}
