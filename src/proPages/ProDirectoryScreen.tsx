import { PlainScreen } from '../ui/loading/PlainScreen';

export function ProDirectoryScreen() {
  return <PlainScreen title="common.nav.proDirectory" icon="briefcase-outline" isElsewhere />;
}
