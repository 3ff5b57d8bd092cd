import { PlainScreen } from '../ui/PlainScreen';

export function JobOfferScreen() {
  return <PlainScreen title="screens.jobs.title" icon="briefcase-outline" />;
}
