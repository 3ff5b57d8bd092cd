import { PlainScreen } from '../ui/PlainScreen';

export function IncomingCallScreen() {
  return <PlainScreen title="screens.call.incomingVideo" icon="call-outline" />;
}
