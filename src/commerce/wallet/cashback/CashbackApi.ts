import { scriptClient } from '../../../server/client';
import type { CashbackStats, PayoutMethod } from '../../../server/contracts/cashback.ts';
import { needsWallet } from '../../walletFailure';

const cashback = scriptClient('/wallet/ApiCashback.php', needsWallet);

const METHODS: readonly string[] = ['paypal', 'btc'] satisfies PayoutMethod[];

export const methodOf = ({ payoutMethod }: CashbackStats): PayoutMethod =>
  METHODS.includes(payoutMethod) ? payoutMethod : 'none';

/** Everything that the tab shows. Payouts and the code may be refused alone; the rest stays. */
export async function loadCashback() {
  const { stats, referrals } = await cashback.read('get_stats');
  const [payouts, code] = await Promise.allSettled([
    cashback.read('get_payouts'),
    cashback.read('get_referral_code'),
  ]);
  return {
    stats,
    referrals,
    payouts: payouts.status === 'fulfilled' ? payouts.value.payouts : [],
    code: code.status === 'fulfilled' ? code.value : { code: '', link: '' },
  };
}

/** Stores how payouts come, and for Lightning where to. */
export async function savePayout(method: PayoutMethod, address: string) {
  // First the address: without one that holds, the method would lead nowhere.
  if (method === 'btc') await cashback.write('set_lightning_address', { address });
  await cashback.write('set_method', { method });
}
