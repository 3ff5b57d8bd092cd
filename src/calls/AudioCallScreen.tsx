import { PlainScreen } from '../ui/loading/PlainScreen';

export function AudioCallScreen() {
  return <PlainScreen title="common.labels.audioCall" icon="call-outline" />;
}
