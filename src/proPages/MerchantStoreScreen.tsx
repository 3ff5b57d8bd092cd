import { PlainScreen } from '../ui/loading/PlainScreen';

export function MerchantStoreScreen() {
  return <PlainScreen title="screens.merchant.title" icon="storefront-outline" isElsewhere />;
}
