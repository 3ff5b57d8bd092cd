import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { NotificationFilter, NotificationItem } from '../../server/contracts/notifications';
import { useLatest } from '../../ui/loading/useLatest';
import { NotificationsApi } from '../NotificationsApi';

type Loading = 'first' | 'refresh' | 'more' | null;

/** The notifications under one filter, page by page; each visit starts with the newest. */
export function useNotifications(filter: NotificationFilter) {
  const latest = useLatest();
  const isFocused = useIsFocused();
  const [items, setItems] = useState<NotificationItem[]>([]);
  const [hasMore, setHasMore] = useState(false);
  const [loading, setLoading] = useState<Loading>('first');

  const load = async (kind: 'first' | 'refresh' | 'more') => {
    // A page that comes after the filter changed belongs to no list any more.
    const isCurrent = latest.begin();
    const before = kind === 'more' ? items : [];
    setLoading(kind);
    const page = await NotificationsApi.list(filter, before.length);
    if (!isCurrent()) return;
    // Something new at the top pushes the last one of a page onto the next page.
    const known = new Set(before.map(({ id }) => id));
    setItems([...before, ...page.notifications.filter(({ id }) => !known.has(id))]);
    setHasMore(page.has_more);
    setLoading(null);
    if (kind !== 'more') void NotificationsApi.markSeen();
  };

  const start = useEffectEvent(() => void load('first'));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another filter is another list
  useEffect(() => {
    if (isFocused) start();
  }, [isFocused, filter]);

  const markRead = (members: readonly NotificationItem[]) => {
    const unread = new Set(members.filter(({ is_read }) => !is_read).map(({ id }) => id));
    for (const id of unread) void NotificationsApi.markRead(id);
    setItems((all) => all.map((one) => (unread.has(one.id) ? { ...one, is_read: true } : one)));
  };

  return {
    items,
    loading,
    refresh: () => void load('refresh'),
    loadMore: () => {
      if (!loading && hasMore) void load('more');
    },
    markRead,
    markAllRead: () => {
      void NotificationsApi.markRead();
      setItems((all) => all.map((one) => ({ ...one, is_read: true })));
    },
    mute: (actor: number) => {
      void NotificationsApi.muteActor(actor);
      setItems((all) => all.filter((one) => one.actor.id !== actor));
    },
  };
}
