import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '../ui/loading/useLatest';

type Loaded<Row> = { rows: Row[]; hasMore: boolean };

type Pages<Row> = Loaded<Row> & { page: number };

/** A list that comes page by page, the first one at once. */
export function usePages<Row>(loadPage: (page: number) => Promise<Loaded<Row>>) {
  const latest = useLatest();
  const [pages, setPages] = useState<Pages<Row> | null>(null);
  const [failure, setFailure] = useState<unknown>(null);
  const [loads, setLoads] = useState<'first' | 'more' | null>('first');

  const load = async (before: Pages<Row> | null) => {
    // Starting over drops a further page that is still on its way.
    const isCurrent = latest.begin();
    setLoads(before ? 'more' : 'first');
    setFailure(null);
    const page = (before?.page ?? 0) + 1;
    try {
      const { rows, hasMore } = await loadPage(page);
      if (!isCurrent()) return;
      setPages({ rows: [...(before?.rows ?? []), ...rows], hasMore, page });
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
    rows: pages?.rows,
    failure,
    loads,
    restart: () => void load(null),
    loadMore: () => {
      if (!loads && !failure && pages?.hasMore) void load(pages);
    },
  };
}
