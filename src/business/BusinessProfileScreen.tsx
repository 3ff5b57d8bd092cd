import { PlainScreen } from '../ui/loading/PlainScreen';

export function BusinessProfileScreen() {
  return <PlainScreen title="screens.devis.bp.title" icon="business-outline" />;
}
