import { PlainScreen } from '../ui/PlainScreen';

export function LiveStreamScreen() {
  return <PlainScreen title="common.nav.streaming" icon="radio-outline" />;
}
