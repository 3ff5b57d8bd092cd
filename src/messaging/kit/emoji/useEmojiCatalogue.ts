import { useEffect, useEffectEvent, useState } from 'react';
import { useAuth } from '../../../auth/AuthProvider';
import { useLatest } from '../../../ui/loading/useLatest';
import { EmojiApi, type EmojiCategory, type EmojiItem, type EmojiType } from './EmojiApi';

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

  const load = () => {
    setLoading(true);
    setSearching(false);
    return show(
      EmojiApi.getEmojis({
        type: tab,
        category: category === 'all' ? undefined : category,
        limit: PAGE,
      }),
      'loading',
    );
  };

  const loadAnew = useEffectEvent(() => {
    EmojiApi.setToken(token);
    if (!query) load();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: either choice loads its own list
  useEffect(() => {
    loadAnew();
  }, [tab, category]);

  const loadCategories = useEffectEvent(async () => {
    EmojiApi.setToken(token);
    const { success, categories: known } = await EmojiApi.getCategories();
    if (success) setCategories(known);
  });
  useEffect(() => {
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
      if (!text) load();
      if (text.length < SHORTEST_SEARCH) return;
      setSearching(true);
      show(EmojiApi.searchEmojis(text, FOUND), 'searching');
    },
  };
}
