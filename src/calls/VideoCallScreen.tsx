import { PlainScreen } from '../ui/PlainScreen';

export function VideoCallScreen() {
  return <PlainScreen title="screens.call.video" icon="videocam-outline" />;
}
