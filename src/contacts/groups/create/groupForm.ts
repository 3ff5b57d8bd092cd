import type { TextKey } from '../../../i18n';
import type { GroupsApi } from '../../../messaging/GroupsApi';
import type { LocalFile } from '../../../platform/facilities';
import type { CircleId } from '../../../server/contracts/contacts';

type Collection = { group: string; value: string; label: string };

const collections = (group: string, labels: Record<string, string>): Collection[] =>
  Object.entries(labels).map(([value, label]) => ({ group, value, label }));

/** Where public groups are found. They are called the same in every language. */
export const GROUP_COLLECTIONS: readonly Collection[] = [
  ...collections('manga', { manga: 'Manga', anime: 'Anime' }),
  ...collections('gaming', {
    gaming: 'Gaming',
    gaming_news: 'Gaming News',
    gaming_reviews: 'Game Reviews',
    gaming_streams: 'Streams',
  }),
  ...collections('tech', {
    tech: 'Technology',
    tech_gadgets: 'Gadgets',
    tech_software: 'Software & Apps',
    tech_ai: 'AI & Innovation',
  }),
  ...collections('music', {
    music: 'Music',
    music_hiphop: 'Hip Hop & Rap',
    music_electronic: 'Electronic & DJ',
    music_rock: 'Rock & Metal',
  }),
  ...collections('travel', {
    travel: 'Travel',
    travel_adventure: 'Adventure Travel',
    travel_city: 'City Guides',
  }),
  ...collections('luxury', {
    luxury: 'Luxury',
    luxury_watches: 'Watches & Jewelry',
    luxury_cars: 'Luxury Cars',
  }),
];

export const THEME_PRIMARY_PRESETS = [
  '#ffd700',
  '#4f46e5',
  '#0ea5e9',
  '#10b981',
  '#ef4444',
  '#f97316',
] as const;
export const THEME_SECONDARY_PRESETS = [
  '#ffffff',
  '#f8fafc',
  '#e2e8f0',
  '#1f2937',
  '#0b1020',
] as const;
export const THEME_BLUR_STEPS = [0, 3, 6, 10, 14] as const;

export type GroupForm = {
  name: string;
  description: string;
  visibility: 'private' | 'public';
  /** "multi" or a language code. */
  groupLanguage: string;
  publicVisibility: 'all' | 'followers';
  collection: string | null;
  circle: CircleId;
  /** In the order in which they were chosen. */
  members: readonly number[];
  photo: LocalFile | null;
  isThemed: boolean;
  primary: string;
  secondary: string;
  blur: number;
  background: LocalFile | null;
};

export const emptyForm = (language: string, circle: CircleId): GroupForm => ({
  name: '',
  description: '',
  visibility: 'private',
  groupLanguage: language,
  publicVisibility: 'all',
  collection: null,
  circle,
  members: [],
  photo: null,
  isThemed: false,
  primary: THEME_PRIMARY_PRESETS[0],
  secondary: THEME_SECONDARY_PRESETS[0],
  blur: 3,
  background: null,
});

/** A private group speaks the language of whoever makes it, until they choose another one. */
export const withVisibility = (
  form: GroupForm,
  visibility: GroupForm['visibility'],
  language: string,
): GroupForm => ({
  ...form,
  visibility,
  groupLanguage: visibility === 'private' ? language : form.groupLanguage,
});

export const toggleMember = (members: readonly number[], id: number): readonly number[] =>
  members.includes(id) ? members.filter((one) => one !== id) : [...members, id];

const SHORTEST_NAME = 3;

/** The first thing that keeps the group from being made. */
export function findMistake({
  name,
  visibility,
  members,
  collection,
}: GroupForm): TextKey | undefined {
  const { length } = name.trim();
  if (!length) return 'screens.createGroup.errorNameRequired';
  if (length < SHORTEST_NAME) return 'screens.createGroup.errorNameTooShort';
  if (visibility === 'private' && !members.length)
    return 'screens.createGroup.errorPrivateNeedsMembers';
  if (visibility === 'public' && !collection)
    return 'screens.createGroup.errorPublicCollectionRequired';
  return undefined;
}

type NewGroup = Parameters<typeof GroupsApi.createGroup>[0];

export function toNewGroup(form: GroupForm, language: string): NewGroup {
  const isPrivate = form.visibility === 'private';
  const collection = GROUP_COLLECTIONS.find(({ value }) => value === form.collection);
  return {
    name: form.name.trim(),
    description: form.description.trim(),
    typeCercleId: isPrivate ? form.circle : null,
    memberIds: isPrivate ? [...form.members] : [],
    visibility: form.visibility,
    groupLanguage: form.groupLanguage,
    creatorLanguage: language,
    publicVisibility: form.publicVisibility,
    ...(collection && { collectionGroup: collection.group, collectionOption: collection.value }),
    groupPhoto: form.photo,
    groupTheme: {
      enabled: form.isThemed,
      primary: form.primary,
      secondary: form.secondary,
      blur: form.blur,
      background: form.background,
    },
  };
}

/** How many contacts stand on one page. */
export const CONTACTS_PER_PAGE = 5;

/** The contacts that a search leaves, cut into pages. */
export function pagesOf<Person extends { pseudo_utilisateur: string }>(
  people: readonly Person[],
  search: string,
): Person[][] {
  const text = search.toLowerCase();
  const offered = people.filter(({ pseudo_utilisateur: name }) =>
    name.toLowerCase().includes(text),
  );
  return Array.from({ length: Math.ceil(offered.length / CONTACTS_PER_PAGE) }, (_, page) =>
    offered.slice(page * CONTACTS_PER_PAGE, (page + 1) * CONTACTS_PER_PAGE),
  );
}
