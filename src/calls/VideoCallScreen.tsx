import { PlainScreen } from '../ui/loading/PlainScreen';

export function VideoCallScreen() {
  return <PlainScreen title="common.labels.videoCall" icon="videocam-outline" />;
}
