import { PlainScreen } from '../../ui/loading/PlainScreen';

export function ChangePasswordScreen() {
  return <PlainScreen title="settings.account.changePassword" icon="key-outline" />;
}
