import { PlainScreen } from '../ui/loading/PlainScreen';

export function QuoteEditorScreen() {
  return <PlainScreen title="screens.devis.title" icon="document-text-outline" />;
}
