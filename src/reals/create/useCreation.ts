import { useEffect, useState } from 'react';
import type { CreationLimits, RealCircle } from '../../server/contracts/reals';
import { failureText } from '../../ui/loading/failureText';
import { RealsApi } from '../RealsApi';

export type RealCreationLimits = CreationLimits;

/** Above this many a week there is no limit. */
const NO_LIMIT = 100_000;

/** "3/5", or "∞". */
export const counterText = ({ weekly_limit, remaining }: RealCreationLimits) =>
  weekly_limit > NO_LIMIT ? '∞' : `${remaining}/${weekly_limit}`;

/** Null when they can't be had. */
export async function readLimits(): Promise<RealCreationLimits | null> {
  try {
    return await RealsApi.read('check_limits');
  } catch (failure) {
    console.error('Error checking limits:', failureText(failure, ''));
    return null;
  }
}

/** What both forms ask for when they open: the circles, and how many posts the week still holds. */
export function useCreation() {
  const [limits, setLimits] = useState<RealCreationLimits | null>(null);
  const [isLoading, setLoading] = useState(true);
  const [circles, setCircles] = useState<readonly RealCircle[]>([]);
  useEffect(() => {
    let isCurrent = true;
    void readLimits().then((read) => {
      if (!isCurrent) return;
      setLimits(read);
      setLoading(false);
    });
    RealsApi.read('circles').then(
      ({ circles: read = [] }) => isCurrent && setCircles(read),
      (failure: unknown) => console.error('Error fetching circles:', failureText(failure, '')),
    );
    return () => {
      isCurrent = false;
    };
  }, []);
  return { limits, isLoading, circles };
}
