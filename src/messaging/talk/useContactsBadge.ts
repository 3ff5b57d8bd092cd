import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ContactsApi } from '../../contacts/ContactsApi';

const loadUnreadCount = async () => (await ContactsApi.getUnreadCounts()).total_unread;
const loadPendingInvites = async () => (await ContactsApi.getPendingRequests()).length;

/** A number that is asked for each time the screen comes into view; 0 when that fails. */
function useCount(load: () => Promise<number>): number {
  const isFocused = useIsFocused();
  const [count, setCount] = useState(0);
  useEffect(() => {
    if (!isFocused) return;
    let isCurrent = true;
    const take = (next: number) => isCurrent && setCount(next);
    load().then(take, () => take(0));
    return () => {
      isCurrent = false;
    };
  }, [load, isFocused]);
  return count;
}

/** Requests that wait for an answer go before unread messages. */
export function useContactsBadge(): number {
  const unreadCount = useCount(loadUnreadCount);
  const pendingCount = useCount(loadPendingInvites);
  return pendingCount || unreadCount;
}
