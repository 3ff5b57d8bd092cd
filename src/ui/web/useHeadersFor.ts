import { useEffect, useState } from 'react';
import { headersFor } from '../../platform/session';

/** The headers that an address may get; undefined until they have been read. */
export function useHeadersFor(address: string): Record<string, string> | undefined {
  const [known, setKnown] = useState<{ address: string; headers: Record<string, string> }>();
  useEffect(() => {
    let isCurrent = true;
    headersFor(address)
      .catch(() => ({}))
      .then((headers) => isCurrent && setKnown({ address, headers }));
    return () => {
      isCurrent = false;
    };
  }, [address]);
  return known?.address === address ? known.headers : undefined;
}
