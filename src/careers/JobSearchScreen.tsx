import { PlainScreen } from '../ui/loading/PlainScreen';

export function JobSearchScreen() {
  return <PlainScreen title="screens.jobs.title" icon="briefcase-outline" />;
}
