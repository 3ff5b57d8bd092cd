import { PlainScreen } from '../../ui/loading/PlainScreen';

export function EventsScreen() {
  return <PlainScreen title="common.nav.events" icon="ticket-outline" />;
}
