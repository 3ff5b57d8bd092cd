/**
 * What each plan allows, in one place.
 *
 *   const { limits } = planOf(services, caller.userId);
 *   if (!limits.live) throw new Refusal({ error: 'subscription_required' });
 */
import type { UserSubscription } from '../../src/platform/userRecord.ts';
import type { Services } from '../core/services.ts';
import { DAY } from '../core/time.ts';

export type Limits = {
  /** Buying, spending and giving Vay-Coins. Without it they rest. */
  wallet: boolean;
  /** The highest coin pack on offer, by its number. */
  coinPacks: number;
  /** New Reals and multi-Reals within seven days. */
  realsPerWeek: number;
  /** Going live. Watching is free for everybody. */
  live: boolean;
  coStreamers: number;
  /** Own pictures, sounds and videos while a live pauses; without it viewers see ads. */
  pauseImages: boolean;
  pauseVideos: boolean;
  /** How many of them may be kept. */
  pauseAssets: number;
  /** Sending quotes, and the other tools for professionals. */
  proTools: boolean;
  /** AI agents and assistants without a monthly quota. */
  ai: boolean;
};

export type Plan = {
  id: number;
  key: 'free' | 'starter' | 'premium' | 'creator_pro' | 'enterprise';
  name: string;
  /** A higher tier has all that a lower one has. 0 is free. */
  tier: number;
  /** Euro cents for a month. */
  price: number;
  limits: Limits;
};

const FREE: Limits = {
  wallet: false,
  coinPacks: 0,
  realsPerWeek: 5,
  live: false,
  coStreamers: 0,
  pauseImages: false,
  pauseVideos: false,
  pauseAssets: 0,
  proTools: false,
  ai: false,
};

const STARTER: Limits = {
  ...FREE,
  realsPerWeek: 15,
  live: true,
  coStreamers: 1,
  pauseImages: true,
  pauseAssets: 3,
  proTools: true,
  ai: true,
};

const PREMIUM: Limits = {
  ...STARTER,
  wallet: true,
  coinPacks: 8,
  realsPerWeek: 50,
  coStreamers: 3,
  pauseVideos: true,
  pauseAssets: 10,
};

const CREATOR_PRO: Limits = {
  ...PREMIUM,
  coinPacks: 99,
  realsPerWeek: 200,
  coStreamers: 8,
  pauseAssets: 50,
};

export const PLANS = [
  { id: 1, key: 'free', name: 'Free', tier: 0, price: 0, limits: FREE },
  { id: 2, key: 'starter', name: 'Starter', tier: 1, price: 499, limits: STARTER },
  { id: 3, key: 'premium', name: 'Premium', tier: 2, price: 1299, limits: PREMIUM },
  { id: 4, key: 'creator_pro', name: 'Creator Pro', tier: 3, price: 2999, limits: CREATOR_PRO },
  // Sold by contact.
  { id: 5, key: 'enterprise', name: 'Enterprise', tier: 4, price: 0, limits: CREATOR_PRO },
] as const satisfies Plan[];

export const findPlan = (id: number): Plan | undefined => PLANS.find((plan) => plan.id === id);

/** What one payment buys. */
export const PLAN_LASTS = 30 * DAY;

type Period = { plan_id: number; starts_at: number; ends_at: number };

/** The plan that counts now. Of two that run at once, the higher. */
export function planOf({ store, now }: Services, userId: number): Plan {
  const running = store.get<Period>(
    `SELECT * FROM plan_periods WHERE user_id = :userId AND starts_at <= :now AND ends_at > :now
     ORDER BY plan_id DESC LIMIT 1`,
    { userId, now: now() },
  );
  return findPlan(running?.plan_id ?? 0) ?? PLANS[0];
}

export function startPlan(
  { store, now }: Services,
  userId: number,
  planId: number,
  starts_at = now(),
) {
  store.run(
    `INSERT INTO plan_periods (user_id, plan_id, starts_at, ends_at)
     VALUES (:userId, :planId, :starts_at, :ends_at)`,
    { userId, planId, starts_at, ends_at: starts_at + PLAN_LASTS },
  );
}

/** The plan as profile and wallet show it. One that has ended stays, so that they can say so. */
export function subscriptionOf(services: Services, userId: number): UserSubscription {
  const plan = planOf(services, userId);
  const last = services.store.get<Period>(
    `SELECT * FROM plan_periods WHERE user_id = :userId AND (:running = 0 OR plan_id = :running)
     ORDER BY ends_at DESC LIMIT 1`,
    { userId, running: plan.tier && plan.id },
  );
  const shown = findPlan(last?.plan_id ?? 0) ?? plan;
  return {
    id: shown.id,
    name: shown.name,
    status: last && !plan.tier ? 'inactive' : 'active',
    ...(last && { end_date: new Date(last.ends_at).toISOString() }),
    wallet_access: plan.limits.wallet,
    pro_tools: plan.limits.proTools,
  };
}
