import { useEffect, useState } from 'react';

const secondsUntil = (time: number) => Math.max(0, Math.round((time - Date.now()) / 1000));

/**
 * Whole seconds down to 0, and how to start them anew. They follow the clock: timers stand still
 * while the phone sleeps, the e-mailed code goes on ageing.
 */
export function useCountdown(seconds: number): [left: number, restart: (seconds: number) => void] {
  const [endsAt, setEndsAt] = useState(() => Date.now() + seconds * 1000);
  const [left, setLeft] = useState(seconds);
  const isRunning = left > 0;

  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setLeft(secondsUntil(endsAt)), 1000);
    return () => clearInterval(timer);
  }, [endsAt, isRunning]);

  const restart = (from: number) => {
    setEndsAt(Date.now() + from * 1000);
    setLeft(from);
  };
  return [left, restart];
}
