import { areApart } from '../contacts/blocks.ts';
import { Refusal } from '../core/script.ts';
import type { Services } from '../core/services.ts';
import { coinsOf, toUnits, transfer } from '../money/ledger.ts';
import { findPerson } from '../profile/people.ts';

type Gift = { to: number; coins: number; key: string | undefined };

/** Gives coins to an author and answers what the giver has left. */
export function give(services: Services, from: number, { to, coins, key }: Gift): number {
  if (from === to || !findPerson(services, to) || areApart(services, from, to))
    throw new Refusal({ error: 'cannot_donate' });
  transfer(services, { from, to, amount: toUnits(coins), kind: 'real_gift', reference: key });
  return coinsOf(services, from);
}
