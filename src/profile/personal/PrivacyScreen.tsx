import { PlainScreen } from '../../ui/loading/PlainScreen';

export function PrivacyScreen() {
  return <PlainScreen title="settings.privacy.title" icon="shield-outline" />;
}
