import { PlainScreen } from '../ui/PlainScreen';

export function ProfileScreen() {
  return <PlainScreen title="common.labels.profile" icon="person-outline" />;
}
