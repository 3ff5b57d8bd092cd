import { PlainScreen } from '../ui/loading/PlainScreen';

export function CompanyVerificationScreen() {
  return <PlainScreen title="screens.devis.cv.title" icon="shield-checkmark-outline" />;
}
