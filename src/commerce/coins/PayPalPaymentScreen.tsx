import { PlainScreen } from '../../ui/PlainScreen';

export function PayPalPaymentScreen() {
  return <PlainScreen title="screens.paypalPayment.title" icon="card-outline" />;
}
