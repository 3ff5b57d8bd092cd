import { useEffect, useState } from 'react';

/** Shorter waits show nothing: a spinner that flashes up looks slower than none. */
const SPINNER_AFTER_MS = 300;

/** Turns true once something has been going on for so long that people should see that it does. */
export function useSlowly(isWaiting: boolean): boolean {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setSlow(true), SPINNER_AFTER_MS);
    return () => {
      clearTimeout(timer);
      setSlow(false);
    };
  }, [isWaiting]);
  return isWaiting && isSlow;
}
