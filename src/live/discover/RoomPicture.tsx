import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { Icon } from '../../ui/icons/Icon';
import { avatarUrl, thumbUrl } from '../watch/rooms';

/** The latest still of a live; without one the streamer's photo. */
export function RoomPicture({ room }: { room: LiveRoom }) {
  const [failed, setFailed] = useState<string | null>(null);
  const still = thumbUrl(room, Date.now());
  const photo = avatarUrl(room.streamer_avatar);
  const shown = still && failed !== 'still' ? still : failed !== 'photo' ? photo : null;
  if (!shown)
    return (
      <View style={[StyleSheet.absoluteFill, styles.empty]}>
        <Icon name="videocam-off-outline" size={32} color="#9fb1cc" />
      </View>
    );
  return (
    <Image
      source={{ uri: shown }}
      resizeMode="cover"
      onError={() => setFailed(shown === still ? 'still' : 'photo')}
      style={StyleSheet.absoluteFill}
    />
  );
}

const styles = StyleSheet.create({
  empty: { backgroundColor: '#0f172a', alignItems: 'center', justifyContent: 'center' },
});
