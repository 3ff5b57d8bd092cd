import { PlainScreen } from '../ui/PlainScreen';

export function VayLiveScreen() {
  return <PlainScreen title="common.nav.vayLive" icon="videocam-outline" />;
}
