import { PlainScreen } from '../ui/loading/PlainScreen';

export function AffiliationQrScreen() {
  return <PlainScreen title="screens.profile.qrStudio.title" icon="qr-code-outline" />;
}
