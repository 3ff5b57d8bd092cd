import type { CoinTransaction } from '../../src/server/contracts/coins.ts';
import { type Movement, toCoins } from './ledger.ts';

export const shownMovement = ({ id, amount, kind, name, at }: Movement): CoinTransaction => ({
  id,
  type: kind === 'pack' ? 'buy' : amount > 0 ? 'received' : kind === 'store' ? 'store' : 'sent',
  amount: toCoins(Math.abs(amount)),
  date: new Date(at).toISOString(),
  ...(name && { contact: { name } }),
});
