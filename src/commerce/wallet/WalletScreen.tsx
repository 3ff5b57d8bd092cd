import { PlainScreen } from '../../ui/loading/PlainScreen';

export function WalletScreen() {
  return <PlainScreen title="wallet.title" icon="wallet-outline" />;
}
