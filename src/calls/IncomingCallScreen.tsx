import { PlainScreen } from '../ui/loading/PlainScreen';

export function IncomingCallScreen() {
  return <PlainScreen title="screens.call.incomingVideo" icon="call-outline" />;
}
