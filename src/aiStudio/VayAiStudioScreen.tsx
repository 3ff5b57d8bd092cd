import { PlainScreen } from '../ui/PlainScreen';

export function VayAiStudioScreen() {
  return <PlainScreen title="common.nav.vayAi" icon="sparkles-outline" isElsewhere />;
}
