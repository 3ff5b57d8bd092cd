import { PlainScreen } from '../ui/PlainScreen';

export function EshopMarketplaceScreen() {
  return <PlainScreen title="common.nav.eshopMarketplace" icon="storefront-outline" isElsewhere />;
}
