import { PlainScreen } from '../../ui/PlainScreen';

export function EditProfileScreen() {
  return <PlainScreen title="screens.editProfile.title" icon="create-outline" />;
}
