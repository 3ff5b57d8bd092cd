import { PlainScreen } from '../../ui/loading/PlainScreen';

export function StoreScreen() {
  return <PlainScreen title="common.nav.store" icon="storefront-outline" />;
}
