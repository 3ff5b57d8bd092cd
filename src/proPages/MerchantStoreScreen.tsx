import { PlainScreen } from '../ui/PlainScreen';

export function MerchantStoreScreen() {
  return <PlainScreen title="screens.merchant.title" icon="storefront-outline" isElsewhere />;
}
