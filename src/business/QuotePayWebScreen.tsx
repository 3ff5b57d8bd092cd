import { PlainScreen } from '../ui/PlainScreen';

export function QuotePayWebScreen() {
  return <PlainScreen title="screens.devis.pay.title" icon="card-outline" />;
}
