import { PlainScreen } from '../ui/PlainScreen';

export function QrContactScannerScreen() {
  return <PlainScreen title="screens.contacts.title" icon="scan-outline" />;
}
