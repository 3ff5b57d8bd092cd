import { useIsFocused } from '@react-navigation/native';
import { createContext, useContext, useEffect, useState } from 'react';

/** Asks how many notifications are unread; null while nobody is signed in. */
export type UnreadSource = (() => Promise<number>) | null;

/** The top bar stands below the features, so the app hands it the notification centre's count. */
export const UnreadSourceContext = createContext<UnreadSource>(null);

/** The unread notifications, asked anew each time the screen comes into view. */
export function useUnreadCount(hasBell: boolean): number {
  const countUnread = useContext(UnreadSourceContext);
  const isFocused = useIsFocused();
  const [count, setCount] = useState(0);
  const source = hasBell ? countUnread : null;
  useEffect(() => {
    if (!source || !isFocused) return;
    let isCurrent = true;
    source().then(
      (next) => isCurrent && setCount(next),
      () => isCurrent && setCount(0),
    );
    return () => {
      isCurrent = false;
    };
  }, [source, isFocused]);
  return source ? count : 0;
}
