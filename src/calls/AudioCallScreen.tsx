import { PlainScreen } from '../ui/loading/PlainScreen';

export function AudioCallScreen() {
  return <PlainScreen title="screens.call.audio" icon="call-outline" />;
}
