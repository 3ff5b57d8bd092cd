import { useEffect, useEffectEvent, useState } from 'react';
import { useAuth } from '../../../auth/AuthProvider';
import type { EmojiCategory, EmojiItem, EmojiType } from '../../../server/contracts/emojis.ts';
import { useLatest } from '../../../ui/loading/useLatest';
import { EmojiApi } from './EmojiApi';

type CategoryId = EmojiCategory['id'];

const PAGE = 100;
const FOUND = 50;
/** A single letter finds too much to be worth a request. */
const SHORTEST_SEARCH = 2;

/** What the picker shows: a tab's emoji, those of one category, or what a search found. */
export function useEmojiCatalogue() {
  const { token } = useAuth();
  const latest = useLatest();
  const [tab, setTab] = useState<EmojiType>('standard');
  const [category, setCategory] = useState<CategoryId>('all');
  const [categories, setCategories] = useState<EmojiCategory[]>([]);
  const [emojis, setEmojis] = useState<EmojiItem[]>([]);
  const [query, setQuery] = useState('');
  const [isLoading, setLoading] = useState(true);
  const [isSearching, setSearching] = useState(false);

  const show = async (list: ReturnType<typeof EmojiApi.getEmojis>, what: string) => {
    const isLatest = latest.begin();
    try {
      const { success, emojis: found } = await list;
      if (isLatest() && success) setEmojis(found);
    } catch (error) {
      console.error(`Error ${what} emojis:`, error);
    }
    if (!isLatest()) return;
    setLoading(false);
    setSearching(false);
  };

  // Before the requests below, which carry it.
  useEffect(() => EmojiApi.setToken(token), [token]);

  const load = useEffectEvent(() => {
    setLoading(true);
    setSearching(false);
    const chosen = category === 'all' ? undefined : category;
    void show(EmojiApi.getEmojis({ type: tab, category: chosen, limit: PAGE }), 'loading');
  });
  const hasQuery = query !== '';
  // biome-ignore lint/correctness/useExhaustiveDependencies: either choice loads its own list
  useEffect(() => {
    if (!hasQuery) load();
  }, [tab, category, hasQuery]);

  useEffect(() => {
    const loadCategories = async () => {
      const { success, categories: known } = await EmojiApi.getCategories();
      if (success) setCategories(known);
    };
    loadCategories().catch((error: unknown) => console.error('Error loading categories:', error));
  }, []);

  return {
    tab,
    category,
    categories,
    emojis,
    query,
    isLoading,
    isSearching,
    chooseTab: (chosen: EmojiType) => {
      setQuery('');
      setTab(chosen);
    },
    chooseCategory: (chosen: CategoryId) => {
      setQuery('');
      setCategory(chosen);
    },
    search: (text: string) => {
      setQuery(text);
      if (text.length < SHORTEST_SEARCH) return;
      setSearching(true);
      show(EmojiApi.searchEmojis(text, FOUND), 'searching');
    },
  };
}
