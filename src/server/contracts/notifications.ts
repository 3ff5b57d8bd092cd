import type { Nothing } from '../contract.ts';

export type NotificationType =
  | 'real_post'
  | 'multi_post'
  | 'live_start'
  | 'event_created'
  | 'reaction'
  | 'comment'
  | 'reply'
  | 'follow'
  | 'mention'
  | 'contact_accepted';

/** With a message on the phone too, in the list alone, or not at all. */
export type NotificationChannel = 'push' | 'inapp' | 'off';

export type NotificationPreferences = Partial<Record<NotificationType, NotificationChannel>>;

export type NotificationFilter = 'all' | 'my_posts' | 'mentions';

export type NotificationItem = {
  id: number;
  /** Older and newer servers may know other types. */
  type: NotificationType | (string & {});
  is_read: boolean;
  /** "2027-03-07 14:30:00Z"; without the Z it is on the phone's own clock. */
  created_at: string;
  preview?: string;
  /** Whom it is about; without an id when nobody in particular. */
  actor: { id?: number; name: string; photo_url: string };
};

export type Notifications = {
  list: {
    send: { filter: NotificationFilter; limit: number; offset: number };
    reply: { notifications: NotificationItem[]; has_more: boolean };
  };
  /** How many are neither seen nor read. */
  unread_count: { send: Nothing; reply: { count: number } };
  mark_seen: { send: Nothing; reply: Nothing };
  /** One, or all of them. */
  mark_read: { send: { id?: number; all?: 1 }; reply: Nothing };
  mute_actor: { send: { actor_id: number }; reply: Nothing };
  get_pref: { send: Nothing; reply: { prefs: NotificationPreferences } };
  set_pref: { send: { type: NotificationType; channel: NotificationChannel }; reply: Nothing };
};
