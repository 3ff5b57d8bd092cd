import { PlainScreen } from '../../ui/PlainScreen';

export function WalletScreen() {
  return <PlainScreen title="wallet.title" icon="wallet-outline" />;
}
