import { PlainScreen } from '../ui/loading/PlainScreen';

export function ConsultationQuotesScreen() {
  return <PlainScreen title="screens.devis.title" icon="document-text-outline" />;
}
