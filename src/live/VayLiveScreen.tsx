import { PlainScreen } from '../ui/loading/PlainScreen';

export function VayLiveScreen() {
  return <PlainScreen title="common.nav.vayLive" icon="videocam-outline" />;
}
