import { useEffect, useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { useAuth } from '../../auth/AuthProvider';
import { ContactsApi } from '../../contacts/ContactsApi';
import { colorOfCircle, useCircleColors } from '../../contacts/circles';
import { useI18n } from '../../i18n';
import { getPhotoUrl } from '../../platform/mediaAddress';
import { ProfileApi } from '../../profile/ProfileApi';
import type { ContactRecord } from '../../server/contracts/contacts';
import { useTheme } from '../../ui/theme';
import { resolvePhotoUrl } from '../realTexts';

/** One entry of the strip over the feed. */
export type ContactStripItem = {
  id: string;
  label: string;
  photoUrl?: string;
  photoSource?: ImageSourcePropType;
  userId?: number;
  isSelf?: boolean;
  isAll?: boolean;
  isFilters?: boolean;
  circleName?: string;
  /** The ring's; people have that of their circle. */
  color: string;
};

/** What the strip loads for somebody; answers for the person before are dropped. */
function usePeople(token: string | null) {
  const [contacts, setContacts] = useState<ContactRecord[]>([]);
  const [ownPhoto, setOwnPhoto] = useState<string | null>(null);
  useEffect(() => {
    if (!token) return;
    let isCurrent = true;
    ContactsApi.getContacts().then(
      (list) => isCurrent && setContacts(list),
      () => isCurrent && setContacts([]),
    );
    ProfileApi.getProfile().then(
      ({ profile_photo_url }) => isCurrent && setOwnPhoto(resolvePhotoUrl(profile_photo_url)),
      () => isCurrent && setOwnPhoto(null),
    );
    return () => {
      isCurrent = false;
    };
  }, [token]);
  return { contacts, ownPhoto };
}

export function useStrip(): ContactStripItem[] {
  const { t } = useI18n();
  const { theme } = useTheme();
  const { token, user } = useAuth();
  const { contacts, ownPhoto } = usePeople(token);
  const circles = useCircleColors();
  const plain = theme.colors.textDisabled;
  const ownId = Number(user?.id_utilisateur ?? user?.user_id) || undefined;
  return [
    {
      id: 'filters',
      label: t('screens.reals.filters.toggle'),
      isFilters: true,
      color: theme.colors.transparent,
    },
    {
      id: 'all',
      label: t('screens.reals.filters.all'),
      isAll: true,
      photoSource: theme.assets.logos.login,
      color: plain,
    },
    ...(user
      ? [
          {
            id: `me-${ownId ?? 'me'}`,
            label: t('screens.reals.contacts.you'),
            isSelf: true,
            userId: ownId,
            photoUrl:
              ownPhoto ??
              getPhotoUrl(user.profilePhoto, user.profile_photo_url) ??
              getPhotoUrl(user.profile_photo, user.photo) ??
              undefined,
            color: plain,
          },
        ]
      : []),
    ...contacts.map((contact) => ({
      id: String(contact.id_utilisateur),
      label: contact.pseudo_utilisateur,
      userId: contact.id_utilisateur,
      photoUrl: getPhotoUrl(contact.profilePhoto, contact.profile_photo_url) ?? undefined,
      circleName: contact.type_cercle,
      color: contact.is_orvin ? circles.orvin : colorOfCircle(circles, contact.id_type_cercle),
    })),
  ];
}
