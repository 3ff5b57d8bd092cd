import { PlainScreen } from '../../ui/loading/PlainScreen';

export function PurchaseHistoryScreen() {
  return <PlainScreen title="screens.purchaseHistory.headerTitle" icon="receipt-outline" />;
}
