import { PlainScreen } from '../../ui/loading/PlainScreen';

export function PayPalPaymentScreen() {
  return <PlainScreen title="screens.paypalPayment.title" icon="card-outline" />;
}
