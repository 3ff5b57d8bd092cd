import { PlainScreen } from '../../ui/PlainScreen';

export function PrivacyScreen() {
  return <PlainScreen title="settings.privacy.title" icon="shield-outline" />;
}
