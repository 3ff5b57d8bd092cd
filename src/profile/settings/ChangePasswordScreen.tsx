import { PlainScreen } from '../../ui/PlainScreen';

export function ChangePasswordScreen() {
  return <PlainScreen title="settings.account.changePassword" icon="key-outline" />;
}
