import type { TextKey, Translate } from '../../i18n';
import type { IconName } from '../../ui/icons/Icon';

const ids = (...numbers: number[]) =>
  numbers.map((number) => ({
    id: `q${number}`,
    questionKey: `settings.help.faq.q${number}` as TextKey,
    answerKey: `settings.help.faq.a${number}` as TextKey,
  }));

export type FaqCategory = {
  key: string;
  icon: IconName;
  titleKey: TextKey;
  items: ReturnType<typeof ids>;
};

export const FAQ_CATEGORIES: readonly FaqCategory[] = [
  {
    key: 'account',
    icon: 'person-circle-outline',
    titleKey: 'settings.help.categories.account',
    items: ids(1, 4, 6, 7, 8),
  },
  {
    key: 'payments',
    icon: 'card-outline',
    titleKey: 'settings.help.categories.payments',
    items: ids(2, 9, 10, 11),
  },
  {
    key: 'chat',
    icon: 'chatbubbles-outline',
    titleKey: 'settings.help.categories.chat',
    items: ids(3, 12, 13, 14, 15),
  },
  {
    key: 'security',
    icon: 'shield-checkmark-outline',
    titleKey: 'settings.help.categories.security',
    items: ids(5, 16),
  },
];

/** The questions whose words, or whose answers', hold what is sought. */
export function searchFaq(search: string, t: Translate): FaqCategory[] {
  const query = search.trim().toLowerCase();
  return FAQ_CATEGORIES.map((category) => ({
    ...category,
    items: category.items.filter(({ questionKey, answerKey }) =>
      [questionKey, answerKey].some((key) => t(key).toLowerCase().includes(query)),
    ),
  })).filter(({ items }) => items.length > 0);
}
