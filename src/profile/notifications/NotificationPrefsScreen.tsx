import { PlainScreen } from '../../ui/loading/PlainScreen';

export function NotificationPrefsScreen() {
  return <PlainScreen title="screens.notifPrefs.title" icon="notifications-outline" />;
}
