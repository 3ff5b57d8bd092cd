import type { Nothing } from '../contract.ts';

export type PayoutMethod = 'paypal' | 'btc' | 'none';

export type CashbackStats = {
  totalReferrals: number;
  activeReferrals: number;
  /** Euros, as the next. */
  totalEarned: number;
  pendingPayout: number;
  payoutMethod: PayoutMethod;
  lightningAddress: string;
  lastPayoutAt: string | null;
  subscription?: { name: string; date: string };
  /** People by plan. */
  breakdown: { free: number; light: number; premium: number; creatorPro: number };
};

export type CashbackReferral = {
  id: number;
  avatar: string;
  name: string;
  joinDate: string;
  /** Empty for the free plan. */
  planName: string;
  earnings: number;
  status: 'active' | 'inactive';
};

export type CashbackPayout = {
  id: number;
  method: string;
  created_at: string;
  amount: number;
  status: string;
};

export type Cashback = {
  get_stats: { send: Nothing; reply: { stats: CashbackStats; referrals: CashbackReferral[] } };
  get_payouts: { send: Nothing; reply: { payouts: CashbackPayout[] } };
  get_referral_code: { send: Nothing; reply: { code: string; link: string } };
  set_method: { send: { method: PayoutMethod }; reply: Nothing };
  set_lightning_address: { send: { address: string }; reply: Nothing };
};
