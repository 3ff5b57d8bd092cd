import { scriptClient } from '../server/client';
import { needsWallet } from './walletFailure';

const coins = scriptClient('/wallet/ApiVayCoin.php', needsWallet);

/** The coin wallet. Everything rejects with a failure that `walletErrorMessage` can put into words. */
export const VayCoinApi = {
  getWallet: () => coins.read('wallet'),

  getTransactions: (page = 1, limit = 20) => coins.read('transactions', { page, limit }),

  getInvoices: async () => (await coins.read('invoices')).invoices,

  /** Repeated with the same key, the coins go once. */
  send: (recipient: string, amount: number, key: string, note = '') =>
    coins.write('send', { recipient, amount, note }, { key }),

  getPrice: () => coins.read('price'),

  getStats: () => coins.read('stats'),

  getPriceHistory: async (days = 7) => (await coins.read('history', { days })).history,
};
