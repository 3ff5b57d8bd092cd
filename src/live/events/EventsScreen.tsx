import { PlainScreen } from '../../ui/PlainScreen';

export function EventsScreen() {
  return <PlainScreen title="common.nav.events" icon="ticket-outline" />;
}
