import { PlainScreen } from '../ui/PlainScreen';

export function CompanyVerificationScreen() {
  return <PlainScreen title="screens.devis.cv.title" icon="shield-checkmark-outline" />;
}
