import type { Services } from '../core/services.ts';
import { DAY } from '../core/time.ts';
import { MAIN_ACCOUNTS, OTHER_PEOPLE } from '../demo/accounts.ts';
import { findPersonByPseudo } from '../profile/people.ts';
import { toUnits, transfer } from './ledger.ts';
import { startPlan } from './plans.ts';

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

export function addDemo(services: Services) {
  const daysAgo = (days: number) => services.now() - days * DAY;
  const people = new Map<string, number>();
  for (const { pseudo } of [...MAIN_ACCOUNTS, ...OTHER_PEOPLE]) {
    const userId = findPersonByPseudo(services, pseudo)?.id ?? 0;
    people.set(pseudo, userId);
    const planId = PLANS[pseudo] ?? PREMIUM;
    if (planId > 1) startPlan(services, userId, planId);
    const amount = toUnits(pseudo === 'lea' ? 240 : 120);
    const welcome = { amount, kind: 'welcome', reference: userId, about: 'Vaylo' } as const;
    transfer(services, { from: 'vaylo', to: userId, ...welcome }, daysAgo(28));
  }
  for (const [index, [from, to, coins, days]] of GIFTS.entries())
    transfer(
      services,
      {
        from: people.get(from) ?? 0,
        to: people.get(to) ?? 0,
        amount: toUnits(coins),
        kind: 'send',
        reference: `demo ${index}`,
      },
      daysAgo(days),
    );
}
