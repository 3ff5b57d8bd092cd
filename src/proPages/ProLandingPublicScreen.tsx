import { PlainScreen } from '../ui/loading/PlainScreen';

export function ProLandingPublicScreen() {
  return <PlainScreen title="common.nav.proDirectory" icon="briefcase-outline" isElsewhere />;
}
