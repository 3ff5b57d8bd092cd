import { PlainScreen } from '../../ui/loading/PlainScreen';

export function NotificationsScreen() {
  return <PlainScreen title="screens.notifications.title" icon="notifications-outline" />;
}
