import { PlainScreen } from '../ui/PlainScreen';

export function ConsultationQuotesScreen() {
  return <PlainScreen title="screens.devis.title" icon="document-text-outline" />;
}
