import { PlainScreen } from '../ui/loading/PlainScreen';

export function CvAgentsScreen() {
  return <PlainScreen title="screens.cv.ai.title" icon="sparkles-outline" />;
}
