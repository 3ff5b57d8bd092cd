import { API_BASE } from '../platform/config';
import { request } from '../platform/http';
import { authHeaders } from '../platform/session';

export const NotificationsApi = {
  /** How many notifications are unread; 0 when that can't be known. */
  unreadCount: async (): Promise<number> => {
    try {
      const { body } = await request<{ count?: number | string }>(
        'GET',
        `${API_BASE}/notifications/ApiNotifications.php`,
        { query: { action: 'unread_count' }, headers: await authHeaders() },
      );
      return Number(body.count) || 0;
    } catch {
      return 0;
    }
  },
};
