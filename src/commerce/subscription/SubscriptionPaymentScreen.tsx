import { PlainScreen } from '../../ui/loading/PlainScreen';

export function SubscriptionPaymentScreen() {
  return <PlainScreen title="screens.subscriptionPayment.title" icon="card-outline" />;
}
