import { PlainScreen } from '../../ui/PlainScreen';

export function BuyVayCoinScreen() {
  return <PlainScreen title="screens.buyVayCoin.title" icon="wallet-outline" />;
}
