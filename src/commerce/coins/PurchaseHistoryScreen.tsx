import { PlainScreen } from '../../ui/PlainScreen';

export function PurchaseHistoryScreen() {
  return <PlainScreen title="screens.purchaseHistory.headerTitle" icon="receipt-outline" />;
}
