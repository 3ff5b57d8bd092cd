import { scriptClient } from '../../server/client';
import type { ProductKey } from '../../server/contracts/store.ts';
import { needsWallet } from '../walletFailure';

const store = scriptClient('/store/ApiStore.php', needsWallet);

/** The effects shop. */
export const StoreApi = {
  getCatalogue: () => store.read('list'),
  getDetail: (product: ProductKey) => store.read('detail', product),
  /** What is owned already is not paid again. */
  purchase: (product: ProductKey) => store.write('purchase', product),
};
