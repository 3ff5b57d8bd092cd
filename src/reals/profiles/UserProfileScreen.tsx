import { PlainScreen } from '../../ui/PlainScreen';

export function UserProfileScreen() {
  return <PlainScreen title="common.labels.profile" icon="person-outline" />;
}
