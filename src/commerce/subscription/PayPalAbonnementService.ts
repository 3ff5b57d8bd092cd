import { scriptClient } from '../../server/client';
import type { BuyerType } from '../../server/contracts/payments.ts';
import { checkoutAddress } from '../checkoutAddress';
import { needsWallet } from '../walletFailure';

const SCRIPT = '/store/ApiPayPalAbonnement.php';

const payments = scriptClient(SCRIPT, needsWallet);

/** Buying a plan for euros. */
export const PayPalAbonnementService = {
  getClientId: () => payments.read('get_client_id'),

  createOrder: (planId: number, buyerType: BuyerType, vatNumber: string) =>
    payments.write('create_order', {
      id_abonnement: planId,
      buyer_type: buyerType,
      vat_number: vatNumber,
    }),

  capture: (orderId: string) => payments.write('capture', { order_id: orderId }),
};

type Shown = { orderId: string; planName: string; totalPrice: number; theme: 'light' | 'dark' };

export const planCheckoutAddress = ({ orderId, planName, totalPrice, theme }: Shown) =>
  checkoutAddress(SCRIPT, {
    order_id: orderId,
    plan_name: planName,
    total: (totalPrice || 0).toFixed(2),
    theme,
  });
