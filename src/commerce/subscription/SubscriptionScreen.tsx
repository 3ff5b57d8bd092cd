import { PlainScreen } from '../../ui/PlainScreen';

export function SubscriptionScreen() {
  return <PlainScreen title="screens.subscription.headerTitle" icon="ribbon-outline" />;
}
