import { scriptClient } from '../server/client';

const notifications = scriptClient('/notifications/ApiNotifications.php');

export const NotificationsApi = {
  /** How many notifications are unread; 0 when that can't be known. */
  unreadCount: async (): Promise<number> => {
    try {
      return Number((await notifications.read('unread_count')).count) || 0;
    } catch {
      return 0;
    }
  },
};
