import { StyleSheet, View } from 'react-native';
import { useAuth } from '../../auth/AuthProvider';
import { getPhotoUrl } from '../../platform/mediaAddress';
import type { ProfileRecord } from '../../server/contracts/profile';
import { Avatar } from '../../ui/Avatar';
import { PreferenceRing } from '../../ui/PreferenceRing';

const RING = 104;
const PHOTO = 92;

export function ringColors({ preference_ring_colors = [], preferences = [] }: ProfileRecord) {
  return preference_ring_colors.length > 0
    ? preference_ring_colors
    : preferences.map(({ color }) => color);
}

type Props = { profile: ProfileRecord; place: 'main' | 'panel' };

/** One's own photo in the colours of what one likes. */
export function ProfilePhoto({ profile, place }: Props) {
  const { user } = useAuth();
  return (
    <View style={styles.frame}>
      <Avatar photo={getPhotoUrl(profile.profile_photo_url, user?.profilePhoto)} size={PHOTO} />
      <PreferenceRing
        id={`prefRing-${profile.id || 'me'}-${place}`}
        size={RING}
        strokeWidth={4}
        colors={ringColors(profile)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: RING, height: RING, alignItems: 'center', justifyContent: 'center' },
});
