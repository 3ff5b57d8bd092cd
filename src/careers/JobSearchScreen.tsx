import { PlainScreen } from '../ui/PlainScreen';

export function JobSearchScreen() {
  return <PlainScreen title="screens.jobs.title" icon="briefcase-outline" />;
}
