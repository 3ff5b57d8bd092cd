import { PlainScreen } from '../../ui/loading/PlainScreen';

export function SubscriptionScreen() {
  return <PlainScreen title="screens.subscription.headerTitle" icon="ribbon-outline" />;
}
