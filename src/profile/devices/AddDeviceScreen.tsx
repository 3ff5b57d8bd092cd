import { PlainScreen } from '../../ui/loading/PlainScreen';

export function AddDeviceScreen() {
  return <PlainScreen title="screens.addDevice.title" icon="qr-code-outline" />;
}
