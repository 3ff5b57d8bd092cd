import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useI18n } from '../../i18n';
import type { BuyerType } from '../../server/contracts/payments.ts';
import type { MainRoutes } from '../../ui/navigation/routes';
import { useTheme } from '../../ui/theme';
import { CheckoutFrame } from '../CheckoutFrame';
import { useCheckout } from '../useCheckout';
import { WalletError } from '../walletFailure';
import { BuyerGate } from './BuyerGate';
import { PayPalAbonnementService, planCheckoutAddress } from './PayPalAbonnementService';

/** What the back end finds wrong with a VAT number; the buyer can mend it and try again. */
const VAT_ERRORS = {
  vat_format: 'screens.subscriptionPayment.errVatFormat',
  vat_invalid: 'screens.subscriptionPayment.errVatInvalid',
  vies_unreachable: 'screens.subscriptionPayment.errVies',
} as const;

const isVatError = (code: string): code is keyof typeof VAT_ERRORS =>
  Object.hasOwn(VAT_ERRORS, code);

/** Pays a plan, for oneself or for a company. */
export function SubscriptionPaymentScreen() {
  const { plan } = useRoute<RouteProp<MainRoutes, 'SubscriptionPayment'>>().params;
  const { t } = useI18n();
  const { isDark } = useTheme();
  const [buyerType, setBuyerType] = useState<BuyerType>('particulier');
  const [vat, setVat] = useState('');
  const [vatError, setVatError] = useState<string | null>(null);

  const checkout = useCheckout<string>({
    hasGate: true,
    open: async () => {
      const { clientId, mode, localhost } = await PayPalAbonnementService.getClientId();
      if (!clientId) throw new Error(t('screens.subscriptionPayment.errConfig'));
      const vatNumber = buyerType === 'entreprise' ? vat.trim().toUpperCase() : '';
      const order = await PayPalAbonnementService.createOrder(plan.id, buyerType, vatNumber);
      const address = planCheckoutAddress({
        orderId: order.orderId,
        planName: order.planName || plan.name,
        totalPrice: order.totalPrice,
        theme: isDark ? 'dark' : 'light',
      });
      return { address, isTest: mode !== 'live' || localhost };
    },
    capture: async ({ orderId }) => (await PayPalAbonnementService.capture(orderId)).message,
    // The number is what has to change, so the buyer goes back to it.
    mendsAtGate: (failure) => {
      const code = failure instanceof WalletError ? failure.message : '';
      if (!isVatError(code)) return false;
      setVatError(t(VAT_ERRORS[code]));
      return true;
    },
  });

  const start = () => {
    if (buyerType === 'entreprise' && vat.trim().length < 4)
      return setVatError(t('screens.subscriptionPayment.errVatFormat'));
    setVatError(null);
    void checkout.start();
  };

  return (
    <CheckoutFrame
      title={plan.name || t('screens.subscriptionPayment.title')}
      state={checkout.state}
      onMessage={checkout.onMessage}
      gate={
        <BuyerGate
          plan={plan}
          buyerType={buyerType}
          onBuyerType={setBuyerType}
          vat={vat}
          onVat={(text) => {
            setVat(text);
            setVatError(null);
          }}
          error={vatError}
          onContinue={start}
        />
      }
      success={(message) => ({
        title: t('screens.subscriptionPayment.success'),
        text: message || plan.name,
      })}
    />
  );
}
