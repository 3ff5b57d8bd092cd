import { PlainScreen } from '../ui/PlainScreen';

export function ProLandingPublicScreen() {
  return <PlainScreen title="common.nav.proDirectory" icon="briefcase-outline" isElsewhere />;
}
