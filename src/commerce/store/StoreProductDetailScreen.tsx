import { PlainScreen } from '../../ui/PlainScreen';

export function StoreProductDetailScreen() {
  return <PlainScreen title="screens.store.productDetail.title" icon="storefront-outline" />;
}
