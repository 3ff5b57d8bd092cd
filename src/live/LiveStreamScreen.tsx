import { PlainScreen } from '../ui/loading/PlainScreen';

export function LiveStreamScreen() {
  return <PlainScreen title="common.nav.streaming" icon="radio-outline" />;
}
