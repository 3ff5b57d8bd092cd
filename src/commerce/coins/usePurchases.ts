import { useEffect, useEffectEvent, useState } from 'react';
import type { CoinPurchaseRecord } from '../../server/contracts/payments.ts';
import { useLatest } from '../../ui/loading/useLatest';
import { PayPalService } from './PayPalService';

type Pages = { purchases: CoinPurchaseRecord[]; page: number; totalPages: number };

/** The purchases of coin packs, page by page. */
export function usePurchases() {
  const latest = useLatest();
  const [pages, setPages] = useState<Pages | null>(null);
  const [failure, setFailure] = useState<unknown>(null);
  const [loads, setLoads] = useState<'first' | 'more' | null>('first');

  const load = async (before: Pages | null) => {
    // Starting over drops a further page that is still on its way.
    const isCurrent = latest.begin();
    setLoads(before ? 'more' : 'first');
    setFailure(null);
    try {
      const { transactions, pagination } = await PayPalService.getHistory((before?.page ?? 0) + 1);
      if (!isCurrent()) return;
      setPages({ purchases: [...(before?.purchases ?? []), ...transactions], ...pagination });
    } catch (thrown) {
      console.error('Error fetching history:', thrown);
      if (!isCurrent()) return;
      setFailure(thrown);
    }
    setLoads(null);
  };

  const start = useEffectEvent(() => void load(null));
  useEffect(start, []);

  return {
    purchases: pages?.purchases,
    failure,
    loads,
    restart: () => void load(null),
    loadMore: () => {
      if (!loads && pages && pages.page < pages.totalPages) void load(pages);
    },
  };
}
