import { PlainScreen } from '../ui/loading/PlainScreen';

export function EshopMarketplaceScreen() {
  return <PlainScreen title="common.nav.eshopMarketplace" icon="storefront-outline" isElsewhere />;
}
