import { PlainScreen } from '../../ui/PlainScreen';

export function NotificationPrefsScreen() {
  return <PlainScreen title="screens.notifPrefs.title" icon="notifications-outline" />;
}
