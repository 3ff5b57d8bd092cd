import { PlainScreen } from '../../ui/loading/PlainScreen';

export function StoreProductDetailScreen() {
  return <PlainScreen title="screens.store.productDetail.title" icon="storefront-outline" />;
}
