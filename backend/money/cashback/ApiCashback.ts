import { z } from 'zod';
import type { Cashback, PayoutMethod } from '../../../src/server/contracts/cashback.ts';
import { type Answers, Refusal } from '../../core/script.ts';
import type { Services } from '../../core/services.ts';
import { photoUrl } from '../../profile/people.ts';
import { affiliation, readProfile } from '../../profile/profiles.ts';
import { type Plan, planOf, subscriptionOf } from '../plans.ts';
import { payOut, payoutsOf, referralsOf } from './referrals.ts';

type Settings = { method: PayoutMethod; address: string };

const settingsOf = ({ store }: Services, userId: number): Settings =>
  store.get<Settings>('SELECT method, address FROM payout_settings WHERE user_id = :userId', {
    userId,
  }) ?? { method: 'none', address: '' };

function change(services: Services, userId: number, settings: Partial<Settings>) {
  services.store.run(
    `INSERT OR REPLACE INTO payout_settings (user_id, method, address)
     VALUES (:userId, :method, :address)`,
    { userId, ...settingsOf(services, userId), ...settings },
  );
}

/** The app counts people in four groups. */
const GROUPS: Record<Plan['key'], 'free' | 'light' | 'premium' | 'creatorPro'> = {
  free: 'free',
  starter: 'light',
  premium: 'premium',
  creator_pro: 'creatorPro',
  enterprise: 'creatorPro',
};

const isoTime = (time: number) => new Date(time).toISOString();

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

export const ApiCashback: Answers<Cashback> = {
  get_stats: {
    input: {},
    run: ({ caller: { userId }, services, origin }) => {
      const { method, address } = settingsOf(services, userId);
      const people = referralsOf(services, userId).map((person) => ({
        ...person,
        plan: planOf(services, person.id),
      }));
      const earned = sum(people.map((person) => person.earned));
      const paid = () => sum(payoutsOf(services, userId).map(({ amount }) => amount));
      payOut(services, userId, method, earned - paid());

      const plan = subscriptionOf(services, userId);
      const breakdown = { free: 0, light: 0, premium: 0, creatorPro: 0 };
      for (const person of people) breakdown[GROUPS[person.plan.key]]++;
      const [lastPayout] = payoutsOf(services, userId);
      return {
        stats: {
          totalReferrals: people.length,
          activeReferrals: people.length - breakdown.free,
          totalEarned: earned / 100,
          pendingPayout: (earned - paid()) / 100,
          payoutMethod: method,
          lightningAddress: address,
          lastPayoutAt: lastPayout ? isoTime(lastPayout.created_at) : null,
          subscription: { name: plan.name, date: plan.end_date ?? '' },
          breakdown,
        },
        referrals: people.map((person) => ({
          id: person.id,
          avatar: photoUrl(origin, person.photo),
          name: person.pseudo,
          joinDate: isoTime(person.created_at),
          planName: person.plan.tier ? person.plan.name : '',
          earnings: person.earned / 100,
          status: person.plan.tier ? ('active' as const) : ('inactive' as const),
        })),
      };
    },
  },

  get_payouts: {
    input: {},
    run: ({ caller, services }) => ({
      payouts: payoutsOf(services, caller.userId).map(({ id, method, amount, created_at }) => ({
        id,
        method,
        amount: amount / 100,
        created_at: isoTime(created_at),
        status: 'paid',
      })),
    }),
  },

  get_referral_code: {
    input: {},
    run: ({ caller: { userId }, services, origin }) => {
      const { code, url } = affiliation(origin, userId, readProfile(services, userId));
      return { code, link: url };
    },
  },

  set_method: {
    input: { method: z.enum(['paypal', 'btc', 'none']) },
    run: ({ input, caller, services }) => change(services, caller.userId, input),
  },

  set_lightning_address: {
    input: { address: z.string().trim().max(200) },
    run: ({ input: { address }, caller, services }) => {
      if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(address))
        throw new Refusal({ error: 'invalid_address' });
      change(services, caller.userId, { address });
    },
  },
};
