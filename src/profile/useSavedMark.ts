import { useEffect, useState } from 'react';

const SHOWN_MS = 3000;

/** Says for a moment that something was stored. */
export function useSavedMark(): [isShown: boolean, show: (isShown: boolean) => void] {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    if (!isShown) return;
    const timer = setTimeout(() => setShown(false), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isShown]);
  return [isShown, setShown];
}
