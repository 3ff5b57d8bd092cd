/** The parts of the cashback tab that the options lead to. */
export type CashbackPart = 'payout' | 'referrals' | 'sharing';
