import { PlainScreen } from '../ui/loading/PlainScreen';

export function OnsiteAssistantScreen() {
  return <PlainScreen title="common.nav.onsite" icon="construct-outline" isElsewhere />;
}
