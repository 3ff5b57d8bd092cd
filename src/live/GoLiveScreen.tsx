import { PlainScreen } from '../ui/loading/PlainScreen';

export function GoLiveScreen() {
  return <PlainScreen title="vayLive.studio.header" icon="radio-outline" />;
}
