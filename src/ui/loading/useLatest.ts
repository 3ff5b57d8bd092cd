import { useEffect, useState } from 'react';

/**
 * Lets only the latest request count: `begin` starts one and answers a check that turns false as
 * soon as a newer one began or the screen has gone.
 */
export function createLatest() {
  let current = 0;
  return {
    begin: () => {
      current += 1;
      const mine = current;
      return () => mine === current;
    },
    cancel: () => {
      current += 1;
    },
  };
}

export function useLatest() {
  const [latest] = useState(createLatest);
  useEffect(() => latest.cancel, [latest]);
  return latest;
}
