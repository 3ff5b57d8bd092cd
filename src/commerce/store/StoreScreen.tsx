import { PlainScreen } from '../../ui/PlainScreen';

export function StoreScreen() {
  return <PlainScreen title="common.nav.store" icon="storefront-outline" />;
}
