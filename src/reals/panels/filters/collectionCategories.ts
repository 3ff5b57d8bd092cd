import type { IconName } from '../../../ui/icons/Icon';

/** The collection's subjects; the first sub-category of each is the category itself. */
export const COLLECTION_CATEGORIES = [
  { id: 'manga', icon: 'book-outline', subs: ['manga', 'anime'] },
  {
    id: 'gaming',
    icon: 'game-controller-outline',
    subs: ['gaming', 'gaming_news', 'gaming_reviews', 'gaming_streams'],
  },
  {
    id: 'tech',
    icon: 'laptop-outline',
    subs: ['tech', 'tech_gadgets', 'tech_software', 'tech_ai'],
  },
  { id: 'horror', icon: 'skull-outline', subs: ['horror', 'horror_movies', 'horror_stories'] },
  { id: 'moda', icon: 'shirt-outline', subs: ['moda', 'moda_trends', 'moda_streetwear'] },
  {
    id: 'sport',
    icon: 'football-outline',
    subs: ['sport', 'sport_football', 'sport_basketball', 'sport_fitness'],
  },
  { id: 'luxury', icon: 'diamond-outline', subs: ['luxury', 'luxury_watches', 'luxury_cars'] },
  {
    id: 'music',
    icon: 'musical-notes-outline',
    subs: ['music', 'music_hiphop', 'music_electronic', 'music_rock'],
  },
  { id: 'food', icon: 'pizza-outline', subs: ['food', 'food_recipes', 'food_restaurants'] },
  { id: 'travel', icon: 'airplane-outline', subs: ['travel', 'travel_adventure', 'travel_city'] },
  {
    id: 'lifestyle',
    icon: 'leaf-outline',
    subs: ['lifestyle', 'lifestyle_wellness', 'lifestyle_home'],
  },
  { id: 'news', icon: 'newspaper-outline', subs: ['news', 'news_world', 'news_entertainment'] },
] as const satisfies readonly { id: string; icon: IconName; subs: readonly string[] }[];

export type CollectionCategory = (typeof COLLECTION_CATEGORIES)[number];
