import { hasText, type Translate } from '../../i18n';

/** A post's category in the reader's language; one that nobody knows is shown as it comes. */
export function categoryLabel(t: Translate, category: string): string {
  const key = `screens.reals.categories.${category}`;
  return hasText(key) ? t(key) : category;
}
