import { PlainScreen } from '../ui/loading/PlainScreen';

export function EshopStorePublicScreen() {
  return <PlainScreen title="common.nav.eshopMarketplace" icon="storefront-outline" isElsewhere />;
}
