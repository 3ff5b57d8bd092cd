import { API_BASE } from '../../platform/config';
import { getCheckoutPageUrl } from './PayPalService';

test('the checkout page is named by its order, without a token, every value encoded', () => {
  const shown = { orderId: 'O-1', packName: 'Gold & more', packAmount: 50, totalPrice: 9.5 };
  expect(getCheckoutPageUrl({ ...shown, theme: 'dark' })).toBe(
    `${API_BASE}/wallet/ApiPayPalVayCoin.php?action=checkout_page&order_id=O-1&pack_name=Gold%20%26%20more&pack_amount=50&total=9.50&theme=dark`,
  );
});
