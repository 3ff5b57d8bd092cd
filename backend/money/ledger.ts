/**
 * The one way in which Vay-Coins move.
 *
 *   transfer(services, {
 *     from: caller.userId,            // a person, or a house account by its name
 *     to: author.id,
 *     amount: toUnits(input.amount),  // from what the app sent or a price; refuses nonsense
 *     kind: 'real_gift',              // one of KINDS: add yours there
 *     reference: key,                 // what is paid for; the call's `key` where nothing else says it
 *   });
 *
 * It throws a refusal that the app understands (too few coins; a plan without a wallet), or it has
 * happened. The same payer never pays for the same kind and reference twice: a repeat moves nothing
 * and answers `isRepeat`. Write your own records in one `store.transaction` with it. `coinsOf(services, id)`
 * reads a balance as the app shows it.
 */
import { randomUUID } from 'node:crypto';
import { inLanguage } from '../auth/texts.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { DAY } from '../core/time.ts';
import { findPerson } from '../profile/people.ts';
import { planOf } from './plans.ts';
import { WALLET_CLOSED } from './texts.ts';

declare const smallest: unique symbol;

/** Whole hundred-millionths of a coin. Only these are stored, added and compared. */
export type Units = number & { [smallest]: true };

const UNITS_PER_COIN = 100_000_000;

/** Far above any purchase, and far below where whole numbers stop being exact. */
const MOST_COINS = 1_000_000;

/** Refuses what isn't an amount of coins: nothing, less, or finer than the smallest unit. */
export function toUnits(coins: number): Units {
  const units = Math.round(coins * UNITS_PER_COIN);
  if (!(units > 0) || coins > MOST_COINS || units / UNITS_PER_COIN !== coins)
    throw new Refusal({ error: 'invalid_amount', message: 'Invalid recipient or amount' });
  return units as Units;
}

export const toCoins = (units: number) => units / UNITS_PER_COIN;

/** Accounts of the house. `vaylo` issues the coins that are sold or given; `store` earns them. */
const HOUSE = { vaylo: -1, store: -2 } as const;

/** What a transfer can be for; those marked true are presents from one person to another. */
export const KINDS = {
  welcome: false,
  pack: false,
  store: false,
  refund: false,
  send: true,
  real_gift: true,
  live_gift: true,
} as const;

export type Kind = keyof typeof KINDS;

type Holder = number | keyof typeof HOUSE;

export type Transfer = {
  from: Holder;
  to: Holder;
  amount: Units;
  kind: Kind;
  /** Left out only where the app's request named no press: then every request is a new payment. */
  reference: string | number | undefined;
  /** Names the thing that was paid for, where the other side is the house. */
  about?: string;
};

export class NotEnoughCoins extends Refusal {
  constructor(balance: Units) {
    super({
      error: 'insufficient_vay_coin',
      message: 'Insufficient balance',
      balance: toCoins(balance),
    });
  }
}

/** Coins stay where they are while their owner has no plan with a wallet. */
export function refuseClosedWallet(services: Services, userId: number) {
  if (planOf(services, userId).limits.wallet) return;
  const language = findPerson(services, userId)?.preferred_lang ?? 'en';
  const message = inLanguage(WALLET_CLOSED, language);
  throw new Refusal({ error: 'wallet_team_required', message }, 403);
}

const accountOf = (holder: Holder) => (typeof holder === 'number' ? holder : HOUSE[holder]);

export const balanceOf = ({ store }: Services, holder: Holder) =>
  (store.get<{ balance: number }>('SELECT balance FROM coin_balances WHERE account = :account', {
    account: accountOf(holder),
  })?.balance ?? 0) as Units;

/** Somebody's balance as the app shows it: 12.5 coins. */
export const coinsOf = (services: Services, userId: number) => toCoins(balanceOf(services, userId));

export function transfer(
  services: Services,
  { from, to, amount, kind, reference, about = '' }: Transfer,
  at = services.now(),
): { id: number; isRepeat: boolean } {
  const { store } = services;
  const payment = { payer: accountOf(from), kind, reference: String(reference ?? randomUUID()) };
  return store.transaction(() => {
    const before = store.get<{ id: number }>(
      `SELECT id FROM coin_transfers
       WHERE payer = :payer AND kind = :kind AND reference = :reference`,
      payment,
    );
    if (before) return { id: before.id, isRepeat: true };
    if (payment.payer > 0) {
      refuseClosedWallet(services, payment.payer);
      const balance = balanceOf(services, from);
      if (balance < amount) throw new NotEnoughCoins(balance);
    }
    // Triggers book both sides and their balances.
    const { id } = store.run(
      `INSERT INTO coin_transfers (payer, payee, amount, kind, reference, about, at)
       VALUES (:payer, :payee, :amount, :kind, :reference, :about, :at)`,
      { ...payment, payee: accountOf(to), amount, about, at },
    );
    return { id, isRepeat: false };
  });
}

export type Movement = {
  id: number;
  /** Below zero for what went out. */
  amount: Units;
  kind: Kind;
  /** The other person, or the thing that was paid for. */
  name: string;
  at: number;
};

/** Somebody's movements, newest first. */
export const movementsOf = ({ store }: Services, userId: number, limit: number, offset = 0) =>
  store.all<Movement>(
    `SELECT t.id, e.amount, t.kind, coalesce(other.pseudo, t.about) AS name, t.at
     FROM coin_entries e JOIN coin_transfers t ON t.id = e.transfer_id
     LEFT JOIN users other ON other.id = CASE e.account WHEN t.payer THEN t.payee ELSE t.payer END
     WHERE e.account = :userId ORDER BY e.transfer_id DESC LIMIT :limit OFFSET :offset`,
    { userId, limit, offset },
  );

export const countMovements = ({ store }: Services, userId: number) =>
  store.get<{ movements: number }>('SELECT movements FROM coin_balances WHERE account = :userId', {
    userId,
  })?.movements ?? 0;

/** What went out and came in over the last days, today included. */
export function totalsOf({ store, now }: Services, userId: number, days: number) {
  const since = Math.floor(now() / DAY) - days + 1;
  return store.get(
    `SELECT coalesce(sum(sent), 0) AS sent, coalesce(sum(received), 0) AS received
     FROM coin_days WHERE account = :userId AND day >= :since`,
    { userId, since },
  ) as { sent: Units; received: Units };
}

/** The rows are the truth. Whoever changed a balance beside them must not go unnoticed. */
export function checkLedger({ store }: Services) {
  const wrong = store.all<{ account: number }>(
    `SELECT account FROM
       (SELECT account, sum(amount) AS total FROM coin_entries GROUP BY account)
       FULL JOIN coin_balances USING (account)
     WHERE total IS NOT balance`,
  );
  const { sum } = store.get('SELECT coalesce(sum(amount), 0) AS sum FROM coin_entries') as {
    sum: number;
  };
  if (wrong.length || sum)
    throw new Error(
      `The coin ledger doesn't add up: off by ${sum} units; accounts ${wrong.map((row) => row.account)}`,
    );
}
