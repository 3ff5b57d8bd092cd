import { PlainScreen } from '../ui/loading/PlainScreen';

export function ZiruruVivScreen() {
  return <PlainScreen title="common.nav.ziruruViv" icon="film-outline" isElsewhere />;
}
