import { scriptClient } from '../../server/client';
import { checkoutAddress } from '../checkoutAddress';
import { needsWallet } from '../walletFailure';

const SCRIPT = '/wallet/ApiPayPalVayCoin.php';

const payments = scriptClient(SCRIPT, needsWallet);

type Shown = {
  orderId: string;
  packName: string;
  packAmount: number;
  /** Euros. */
  totalPrice: number;
  theme: 'light' | 'dark';
};

/** Buying coins for euros. */
export const PayPalService = {
  getClientId: () => payments.read('get_client_id'),

  createOrder: (packId: number) => payments.write('create_order', { pack_id: packId }),

  /** Tells the back end that the page has taken the money; it credits the coins once. */
  finalizeClientCapture: (orderId: string, packId: number, captureData: unknown) =>
    payments.write('finalize_client_capture', {
      order_id: orderId,
      pack_id: packId,
      capture_data: captureData,
    }),

  getBalance: async () => (await payments.read('get_balance')).balance,

  getHistory: (page: number, limit = 20) => payments.read('history', { page, limit }),
};

export const getCheckoutPageUrl = (shown: Shown) =>
  checkoutAddress(SCRIPT, {
    order_id: shown.orderId,
    pack_name: shown.packName,
    pack_amount: String(shown.packAmount),
    total: (shown.totalPrice || 0).toFixed(2),
    theme: shown.theme,
  });
