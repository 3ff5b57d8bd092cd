import { hasText, type TextKey, type Translate } from '../../i18n';
import type { NotificationItem } from '../../server/contracts/notifications';
import { readTime } from '../../ui/format/dates';
import type { IconName } from '../../ui/icons/Icon';
import type { RouteTarget } from '../../ui/navigation/navigate';

/** One line of the list: a notification, or a run of posts. */
export type NotificationRow = NotificationItem & { members: NotificationItem[] };

const POSTS = ['real_post', 'multi_post'];

/** Neighbouring posts of one kind become one line, which is unread while any of them is. */
export function groupRows(notifications: readonly NotificationItem[]): NotificationRow[] {
  const rows: NotificationRow[] = [];
  for (const item of notifications) {
    const last = rows.at(-1);
    if (last && last.type === item.type && POSTS.includes(item.type)) {
      last.members.push(item);
      last.is_read &&= !!item.is_read;
    } else rows.push({ ...item, members: [item] });
  }
  return rows;
}

type Look = { icon: IconName; open: (actor?: number) => RouteTarget | undefined };

const toReals = (): RouteTarget => ['Reals'];
const toPerson = (userId?: number): RouteTarget | undefined =>
  userId ? ['UserProfile', { userId }] : undefined;

const LOOKS: Record<string, Look> = {
  live_start: { icon: 'radio', open: () => ['VayLive'] },
  event_created: { icon: 'calendar', open: () => ['Events'] },
  follow: { icon: 'person-add', open: toPerson },
  contact_accepted: { icon: 'checkmark-circle', open: toPerson },
  comment: { icon: 'chatbubble-ellipses', open: toReals },
  reply: { icon: 'arrow-undo', open: toReals },
  reaction: { icon: 'heart', open: toReals },
  mention: { icon: 'at', open: toReals },
  real_post: { icon: 'image', open: toReals },
  multi_post: { icon: 'images', open: toReals },
};

/** Newer servers may tell of things that this app doesn't know yet. */
const UNKNOWN: Look = { icon: 'notifications', open: toReals };

export const lookOf = (type: string): Look =>
  (Object.hasOwn(LOOKS, type) && LOOKS[type]) || UNKNOWN;

/** What the person did, to stand behind their name. */
export function composeText({ type, members }: NotificationRow, t: Translate): string {
  if (members.length > 1)
    return t('screens.notifications.groupPost').replace('{n}', String(members.length - 1));
  const key = `screens.notifications.action.${type}`;
  return t(hasText(key) ? (key as TextKey) : 'screens.notifications.action.real_post');
}

const STEPS: [seconds: number, suffix: string][] = [
  [7 * 24 * 3600, 'sett'],
  [24 * 3600, 'g'],
  [3600, 'h'],
  [60, 'min'],
];

/** How long ago, with the same short signs in every language. */
export function timeAgo(created: string, now: number, t: Translate): string {
  const time = readTime(created);
  if (time === null) return '';
  const elapsed = Math.max(0, Math.floor((now - time) / 1000));
  for (const [seconds, suffix] of STEPS)
    if (elapsed >= seconds) return `${Math.floor(elapsed / seconds)} ${suffix}`;
  return t('screens.notifications.now');
}
