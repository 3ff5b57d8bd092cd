/** What a post can be filed under, and where that stands in the collection. */
export const CATEGORIES = {
  actualité: 'news',
  divertissement: 'music',
  lifestyle: 'lifestyle',
  sport: 'sport',
  technologie: 'tech',
  mode: 'moda',
  cuisine: 'food',
  voyage: 'travel',
} as const;

export type Category = keyof typeof CATEGORIES;

/** Sub-categories begin with their category's name; this one doesn't. */
const ELSEWHERE: Record<string, string> = { manga: 'anime' };

/** In a query: the post stands in `:collection`, or in a sub-category of it. */
export const IN_COLLECTION = `(:collection = '' OR reals.collection IN (:collection, :alsoIn)
  OR substr(reals.collection, 1, length(:collection) + 1) = :collection || '_')`;

export const placeInCollection = (collection: string) => ({
  collection,
  alsoIn: ELSEWHERE[collection] ?? collection,
});
