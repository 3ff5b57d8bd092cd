import { PlainScreen } from '../../ui/PlainScreen';

export function SubscriptionPaymentScreen() {
  return <PlainScreen title="screens.subscriptionPayment.title" icon="card-outline" />;
}
