import { PlainScreen } from '../ui/PlainScreen';

export function AffiliationQrScreen() {
  return <PlainScreen title="screens.profile.qrStudio.title" icon="qr-code-outline" />;
}
