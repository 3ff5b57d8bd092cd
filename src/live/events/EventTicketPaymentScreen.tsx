import { PlainScreen } from '../../ui/loading/PlainScreen';

export function EventTicketPaymentScreen() {
  return <PlainScreen title="common.nav.events" icon="ticket-outline" />;
}
