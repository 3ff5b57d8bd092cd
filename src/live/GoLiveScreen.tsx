import { PlainScreen } from '../ui/PlainScreen';

export function GoLiveScreen() {
  return <PlainScreen title="vayLive.studio.header" icon="radio-outline" />;
}
