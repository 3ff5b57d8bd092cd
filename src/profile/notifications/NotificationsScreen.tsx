import { PlainScreen } from '../../ui/PlainScreen';

export function NotificationsScreen() {
  return <PlainScreen title="screens.notifications.title" icon="notifications-outline" />;
}
