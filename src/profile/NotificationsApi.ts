import { type FailureRule, scriptClient } from '../server/client';
import type {
  NotificationChannel,
  NotificationFilter,
  NotificationItem,
  NotificationPreferences,
  NotificationType,
} from '../server/contracts/notifications';

/** Only what an answer holds counts; without it there is a neutral value. */
const takesAnything: FailureRule = () => {};

const notifications = scriptClient('/notifications/ApiNotifications.php', takesAnything);

const orElse =
  <Value>(neutral: Value) =>
  () =>
    neutral;

/** Nothing here fails towards its caller: what can't be read is empty, what isn't stored shows at the next load. */
export const NotificationsApi = {
  list: (filter: NotificationFilter = 'all', offset = 0, limit = 20) =>
    notifications.read('list', { filter, limit, offset }).then(
      (answer): { notifications: NotificationItem[]; has_more: boolean } => ({
        notifications: Array.isArray(answer.notifications) ? answer.notifications : [],
        has_more: !!answer.has_more,
      }),
      orElse({ notifications: [], has_more: false }),
    ),

  /** How many notifications are unread; 0 when that can't be known. */
  unreadCount: (): Promise<number> =>
    notifications.read('unread_count').then(({ count }) => Number(count) || 0, orElse(0)),

  markSeen: () => notifications.write('mark_seen').then(orElse(undefined), orElse(undefined)),

  /** All of them without an id. */
  markRead: (id?: number) =>
    notifications
      .write('mark_read', id === undefined ? { all: 1 } : { id })
      .then(orElse(undefined), orElse(undefined)),

  muteActor: (actor_id: number) =>
    notifications.write('mute_actor', { actor_id }).then(orElse(undefined), orElse(undefined)),

  getPrefs: () =>
    notifications
      .read('get_pref')
      .then(({ prefs }): NotificationPreferences => prefs ?? {}, orElse({})),

  setPref: (type: NotificationType, channel: NotificationChannel) =>
    notifications.write('set_pref', { type, channel }).then(orElse(undefined), orElse(undefined)),
};
