import { PlainScreen } from '../ui/PlainScreen';

export function AudioCallScreen() {
  return <PlainScreen title="screens.call.audio" icon="call-outline" />;
}
