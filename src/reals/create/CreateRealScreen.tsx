import { PlainScreen } from '../../ui/PlainScreen';

export function CreateRealScreen() {
  return <PlainScreen title="screens.createReal.title" icon="camera-outline" />;
}
