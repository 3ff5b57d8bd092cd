import { PlainScreen } from '../ui/loading/PlainScreen';

export function VayAiStudioScreen() {
  return <PlainScreen title="common.nav.vayAi" icon="sparkles-outline" isElsewhere />;
}
