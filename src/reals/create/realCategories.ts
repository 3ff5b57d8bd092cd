/** What a new post is filed under. The labels are the same in every language. */
export const REAL_CATEGORIES = [
  { id: 'actualité', label: 'News' },
  { id: 'divertissement', label: 'Entertainment' },
  { id: 'lifestyle', label: 'Lifestyle' },
  { id: 'sport', label: 'Sport' },
  { id: 'technologie', label: 'Technology' },
  { id: 'mode', label: 'Fashion' },
  { id: 'cuisine', label: 'Cooking' },
  { id: 'voyage', label: 'Travel' },
] as const;
