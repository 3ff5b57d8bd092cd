import type { Services } from '../core/services.ts';
import { DAY } from '../core/time.ts';
import { MAIN_ACCOUNTS, OTHER_PEOPLE } from '../demo/accounts.ts';
import { findPersonByPseudo } from '../profile/people.ts';
import { toUnits, transfer } from './ledger.ts';
import { findPlan, startPlan } from './plans.ts';
import { feesOn, findPack, priceOf } from './wallet/packs.ts';

/** Tom and Diego show what a wallet looks like that isn't open. */
const PLANS: Record<string, number> = { marco: 4, tom: 2, diego: 1 };
const PREMIUM = 3;

/** Who gave how much to whom, and how many days ago. */
const GIFTS = [
  ['marco', 'lea', 25, 21],
  ['lea', 'camille', 8.5, 17],
  ['anna', 'marco', 12, 15],
  ['lea', 'diego', 12, 11],
  ['sofia', 'lea', 4.75, 9],
  ['marco', 'sofia', 3.2, 6],
  ['jonas', 'lea', 15, 3],
  ['lea', 'marco', 6.4, 2],
] as const;

const PACKS = [
  ['lea', 3, 26],
  ['marco', 7, 19],
  ['lea', 7, 13],
] as const;

/** Plans of earlier months; a tenth of them went to whoever had brought these people. */
const OLD_PLANS = [
  ['camille', 76],
  ['sofia', 72],
  ['camille', 46],
  ['sofia', 42],
] as const;

const REFERRALS = { lea: ['camille', 'sofia', 'tom', 'diego'], marco: ['anna', 'jonas'] };

export function addDemo(services: Services) {
  const { store } = services;
  const ago = (days: number) => services.now() - days * DAY;
  const idOf = (pseudo: string) => findPersonByPseudo(services, pseudo)?.id ?? 0;
  let invoice = 1000;

  const order = (pseudo: string, kind: string, item: number, price: number, at: number) => {
    invoice++;
    const name = kind === 'pack' ? findPack(item)?.name : `Vaylo ${findPlan(item)?.name}`;
    const { id } = store.run(
      `INSERT INTO orders (payment_id, user_id, language, kind, item, title, price, fees, vat_number, state,
         invoice, created_at)
       VALUES (:payment, :userId, :language, :kind, :item, :title, :price, :fees, '', 'paid', :invoice, :at)`,
      {
        payment: `DEMO${invoice}`,
        userId: idOf(pseudo),
        language: findPersonByPseudo(services, pseudo)?.preferred_lang ?? 'en',
        kind,
        item,
        title: name ?? '',
        price,
        fees: kind === 'pack' ? feesOn(price) : 0,
        invoice,
        at,
      },
    );
    return id;
  };

  type Happened = { days: number; happen: (at: number) => unknown };
  const past: Happened[] = [];
  for (const [index, { pseudo }] of [...MAIN_ACCOUNTS, ...OTHER_PEOPLE].entries()) {
    const userId = idOf(pseudo);
    const plan = findPlan(PLANS[pseudo] ?? PREMIUM);
    if (plan?.price) {
      const days = 12 - index;
      past.push({ days, happen: (at) => order(pseudo, 'plan', plan.id, plan.price, at) });
      // At once: nobody gives coins without a plan.
      startPlan(services, userId, plan.id, ago(days));
    }
    past.push({
      days: 28,
      happen: (at) => {
        const gift = { kind: 'welcome', reference: userId, about: 'Vaylo' } as const;
        transfer(services, { from: 'vaylo', to: userId, amount: toUnits(120), ...gift }, at);
      },
    });
  }
  for (const [pseudo, item, days] of PACKS)
    past.push({
      days,
      happen: (at) => {
        const pack = findPack(item);
        if (!pack) return;
        const reference = order(pseudo, 'pack', item, priceOf(pack), at);
        const paid = { amount: toUnits(pack.coins), kind: 'pack', about: pack.name } as const;
        transfer(services, { from: 'vaylo', to: idOf(pseudo), reference, ...paid }, at);
      },
    });
  for (const [index, [from, to, coins, days]] of GIFTS.entries())
    past.push({
      days,
      happen: (at) => {
        const gift = { amount: toUnits(coins), kind: 'send', reference: `demo ${index}` } as const;
        transfer(services, { from: idOf(from), to: idOf(to), ...gift }, at);
      },
    });

  const premium = findPlan(PREMIUM);
  for (const [pseudo, days] of OLD_PLANS)
    past.push({
      days,
      happen: (at) => order(pseudo, 'plan', PREMIUM, premium?.price ?? 0, at),
    });

  past.sort((one, other) => other.days - one.days);
  for (const { days, happen } of past) happen(ago(days));

  for (const [referrer, people] of Object.entries(REFERRALS))
    for (const pseudo of people)
      store.run('INSERT INTO referrals (user_id, referrer_id) VALUES (:userId, :referrer)', {
        userId: idOf(pseudo),
        referrer: idOf(referrer),
      });
  store.run("INSERT INTO payout_settings VALUES (:lea, 'paypal', '')", { lea: idOf('lea') });
  store.run(
    "INSERT INTO payouts (user_id, method, amount, created_at) VALUES (:lea, 'paypal', 516, :at)",
    { lea: idOf('lea'), at: ago(35) },
  );
}
