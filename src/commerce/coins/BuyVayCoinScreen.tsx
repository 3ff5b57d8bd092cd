import { PlainScreen } from '../../ui/loading/PlainScreen';

export function BuyVayCoinScreen() {
  return <PlainScreen title="screens.buyVayCoin.title" icon="wallet-outline" />;
}
