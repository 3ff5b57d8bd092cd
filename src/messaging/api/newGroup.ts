import type { LocalFile } from '../../platform/facilities';
import type { CircleId } from '../../server/contracts/contacts.ts';
import type { SentGroup } from '../../server/contracts/groups.ts';

/** A picked image; what the picker leaves out is filled in. */
type Picture = { uri: string; type?: string | null; name?: string | null };

export type NewGroup = {
  name: string;
  /** The circle of a private group. */
  typeCercleId?: CircleId | null;
  description?: string;
  /** The first members. */
  memberIds?: number[];
  visibility?: 'private' | 'public';
  groupLanguage?: string;
  creatorLanguage?: string;
  publicVisibility?: string;
  /** The collection in which a public group is found. */
  collectionGroup?: string;
  collectionOption?: string;
  groupPhoto?: Picture | null;
  groupTheme?: {
    enabled: boolean;
    primary?: string;
    secondary?: string;
    blur?: number | null;
    background?: Picture | null;
  } | null;
};

/** The fields as the back end knows them, several under two names. */
const fields = (group: NewGroup): SentGroup => {
  const { name, description = '', visibility = 'private', typeCercleId } = group;
  return {
    name,
    group_name: name,
    description,
    group_visibility: visibility,
    visibility,
    is_private: visibility === 'private' ? 1 : 0,
    group_language: group.groupLanguage ?? 'en',
    creator_language: group.creatorLanguage ?? 'en',
    public_visibility: group.publicVisibility ?? 'all',
    collection_group: group.collectionGroup ?? '',
    collection_option: group.collectionOption ?? '',
    member_role: 'member',
    type_cercle_id: typeCercleId ?? 0,
    group_type_id: typeCercleId ?? 0,
    member_ids: group.memberIds ?? [],
    group_theme_enabled: group.groupTheme?.enabled ? 1 : 0,
  };
};

const look = ({ groupTheme }: NewGroup) => ({
  group_theme_primary: groupTheme?.primary || '#ffd700',
  group_theme_secondary: groupTheme?.secondary || '#ffffff',
  group_theme_blur: groupTheme?.blur ?? 3,
});

export const jsonFields = (group: NewGroup) => ({
  ...fields(group),
  ...look(group),
});

/** A form holds texts only, and leaves out the look of a theme that is off. */
export const formFields = (group: NewGroup) => ({
  ...fields(group),
  ...(group.groupTheme?.enabled ? look(group) : {}),
});

const file = (picture: Picture | null | undefined, prefix: string): LocalFile | undefined =>
  picture?.uri
    ? {
        uri: picture.uri,
        type: picture.type || 'image/jpeg',
        name: picture.name || `${prefix}${Date.now()}.jpg`,
      }
    : undefined;

export const pictures = ({ groupPhoto, groupTheme }: NewGroup) => ({
  group_photo: file(groupPhoto, 'group_'),
  group_theme_bg: groupTheme?.enabled ? file(groupTheme.background, 'theme_') : undefined,
});
