import { PlainScreen } from '../ui/loading/PlainScreen';

export function JobOfferScreen() {
  return <PlainScreen title="screens.jobs.title" icon="briefcase-outline" />;
}
