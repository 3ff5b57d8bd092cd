import { type RouteProp, useRoute } from '@react-navigation/native';
import { useI18n } from '../../i18n';
import type { CoinCaptureResult } from '../../server/contracts/payments.ts';
import type { MainRoutes } from '../../ui/navigation/routes';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { useTheme } from '../../ui/theme';
import { CheckoutFrame } from '../CheckoutFrame';
import { coinCount } from '../coinCount';
import { useCheckout } from '../useCheckout';
import { getCheckoutPageUrl, PayPalService } from './PayPalService';

/** Pays a coin pack. */
export function PayPalPaymentScreen() {
  const { pack } = useRoute<RouteProp<MainRoutes, 'PayPalPayment'>>().params;
  const { t } = useI18n();
  const { isDark } = useTheme();
  const checkout = useCheckout<CoinCaptureResult>({
    open: async () => {
      const { clientId, mode, localhost } = await PayPalService.getClientId();
      if (!clientId) throw new Error(t('screens.subscriptionPayment.errConfig'));
      const { orderId, totalPrice } = await PayPalService.createOrder(pack.id_abonnement);
      const address = getCheckoutPageUrl({
        orderId,
        packName: pack.nom,
        packAmount: pack.montant,
        totalPrice,
        theme: isDark ? 'dark' : 'light',
      });
      return { address, isTest: mode !== 'live' || localhost };
    },
    capture: ({ orderId, captureData }) =>
      PayPalService.finalizeClientCapture(orderId, pack.id_abonnement, captureData),
  });

  return (
    <CheckoutFrame
      title={t('screens.paypalPayment.title')}
      state={checkout.state}
      onMessage={checkout.onMessage}
      success={({ vayCoinsAdded, newBalance, message, invoiceId }) => ({
        title: t('screens.paypalPayment.success'),
        text: message,
        details: (
          <SectionCard>
            <ListRow
              title={t('screens.paypalPayment.vayCoinsAdded')}
              fact={`+${coinCount(vayCoinsAdded)}`}
            />
            <ListRow
              title={t('screens.paypalPayment.newBalance')}
              fact={`${coinCount(newBalance)} Vay-Coins`}
            />
            {typeof invoiceId === 'number' && (
              <ListRow title={t('screens.paypalPayment.invoiceId')} fact={`#${invoiceId}`} />
            )}
          </SectionCard>
        ),
      })}
    />
  );
}
