import { useEffect, useState } from 'react';
import { computeJoinTimes } from '../agendaTime';

/**
 * How long a meeting stays closed, in milliseconds; 0 once it can be joined, or when its time isn't
 * known. Only what shows it is drawn each second.
 */
export function useCountdown(day: string | undefined, time: string | undefined): number {
  const opensAt = day && time ? computeJoinTimes(day, time).joinAllowedAt : 0;
  const [now, setNow] = useState(Date.now);
  const isWaiting = opensAt > now;
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isWaiting]);
  return isWaiting ? opensAt - now : 0;
}
