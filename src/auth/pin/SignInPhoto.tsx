import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { getPhotoUrl } from '../../platform/mediaAddress';
import { ask } from '../../server/ask';
import { Icon } from '../../ui/icons/Icon';
import { useLatest } from '../../ui/loading/useLatest';
import type { AuthRoutes } from '../../ui/navigation/routes';
import { useTheme } from '../../ui/theme';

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
    const asNobody = { token: null };
    ask('GET', '/profile/ApiUserProfile.php', 'GET', { user_id }, asNobody).then(
      ({ body: { success, data } }) => {
        if (!success || !isCurrent()) return;
        setFound(getPhotoUrl(data?.profile_photo_url, data?.profilePhoto));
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
