import { PlainScreen } from '../../ui/loading/PlainScreen';

export function CreateRealScreen() {
  return <PlainScreen title="screens.createReal.title" icon="camera-outline" />;
}
