import { PlainScreen } from '../ui/loading/PlainScreen';

export function QuotePayWebScreen() {
  return <PlainScreen title="screens.devis.pay.title" icon="card-outline" />;
}
