import { PlainScreen } from '../../ui/PlainScreen';

export function EventTicketPaymentScreen() {
  return <PlainScreen title="common.nav.events" icon="ticket-outline" />;
}
