import { PlainScreen } from '../ui/PlainScreen';

export function QuoteEditorScreen() {
  return <PlainScreen title="screens.devis.title" icon="document-text-outline" />;
}
