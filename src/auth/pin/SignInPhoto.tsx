import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { API_BASE } from '../../platform/config';
import { request } from '../../platform/http';
import { getPhotoUrl } from '../../platform/mediaAddress';
import { Icon } from '../../ui/icons/Icon';
import { useLatest } from '../../ui/loading/useLatest';
import type { AuthRoutes } from '../../ui/navigation/routes';
import { useTheme } from '../../ui/theme';

type Photo = { profile_photo_url?: string; profilePhoto?: string; profile_photo?: string };

type Props = Pick<AuthRoutes['PinEntry'], 'user_id' | 'profilePhoto' | 'profile_photo_url'> & {
  size: number;
};

/** The photo of whoever is signing in; the first step may have left it out. */
export function SignInPhoto({ user_id, profilePhoto, profile_photo_url, size }: Props) {
  const { theme } = useTheme();
  const latest = useLatest();
  const given = getPhotoUrl(profile_photo_url, profilePhoto);
  const [found, setFound] = useState<string | null>(null);
  const [failed, setFailed] = useState<string | null>(null);

  useEffect(() => {
    if (given) return;
    const isCurrent = latest.begin();
    request<{ success?: boolean; data?: Photo }>('GET', `${API_BASE}/profile/ApiUserProfile.php`, {
      query: { user_id },
    }).then(
      ({ body: { success, data } }) => {
        if (!success || !isCurrent()) return;
        setFound(getPhotoUrl(data?.profile_photo_url, data?.profilePhoto || data?.profile_photo));
      },
      () => {},
    );
  }, [given, user_id, latest]);

  const photo = given ?? found;
  if (!photo || photo === failed)
    return <Icon name="person-circle-outline" size={size} color={theme.assets.colors.authBorder} />;
  return (
    <Image
      source={{ uri: photo }}
      onError={() => setFailed(photo)}
      alt=""
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        borderWidth: 2,
        borderColor: theme.assets.colors.authBorder,
      }}
    />
  );
}
