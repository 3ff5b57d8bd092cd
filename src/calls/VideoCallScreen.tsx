import { PlainScreen } from '../ui/loading/PlainScreen';

export function VideoCallScreen() {
  return <PlainScreen title="screens.call.video" icon="videocam-outline" />;
}
