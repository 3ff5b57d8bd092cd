import { PlainScreen } from '../../ui/loading/PlainScreen';

export function EditProfileScreen() {
  return <PlainScreen title="screens.editProfile.title" icon="create-outline" />;
}
