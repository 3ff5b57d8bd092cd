import { PlainScreen } from '../../ui/loading/PlainScreen';

export function UserProfileScreen() {
  return <PlainScreen title="common.labels.profile" icon="person-outline" />;
}
