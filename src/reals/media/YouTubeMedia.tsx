import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { openAddress } from '../../platform/links';
import { Icon } from '../../ui/icons/Icon';
import { useFeed } from '../feed/feed';
import { ON_PICTURE } from './MediaButton';
import { useCardWidth } from './useCardWidth';
import { thumbnailOf, watchPageOf, youTubeId } from './youTube';

const RED = '#ff0033';

/** A video on YouTube, by its thumbnail. It plays here after a tap, or over there. */
export function YouTubeMedia({ reference, title }: { reference: string; title: string }) {
  const { panels } = useFeed();
  const width = useCardWidth();
  const id = youTubeId(reference);
  return (
    <View style={[styles.frame, { width, height: Math.round((width * 9) / 16) }]}>
      <Pressable
        onPress={() => id && panels.set({ youTube: { id } })}
        role="button"
        aria-label={title ? `YouTube: ${title}` : 'YouTube'}
        style={styles.player}
      >
        {id && (
          <Image source={{ uri: thumbnailOf(id) }} resizeMode="contain" style={styles.thumbnail} />
        )}
        <PlayBadge />
      </Pressable>
      <Pressable
        onPress={() => id && void openAddress(watchPageOf(id))}
        role="link"
        style={({ pressed }) => [styles.touchArea, pressed && styles.pressed]}
      >
        <View style={styles.channel}>
          <Icon name="logo-youtube" size={18} color={RED} />
          <Text style={styles.name}>YouTube</Text>
        </View>
      </Pressable>
    </View>
  );
}

export const PlayBadge = ({ size = 64 }: { size?: number }) => (
  <View style={[styles.badge, { width: size, height: size * 0.7, borderRadius: size * 0.2 }]}>
    <Icon name="play" size={size * 0.42} color="#fff" />
  </View>
);

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', backgroundColor: '#000' },
  player: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  thumbnail: StyleSheet.absoluteFill,
  badge: { alignItems: 'center', justifyContent: 'center', backgroundColor: RED },
  touchArea: { position: 'absolute', right: 4, bottom: 4, padding: 8 },
  channel: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: ON_PICTURE,
  },
  name: { color: '#fff', fontSize: 12, lineHeight: 16, fontWeight: '600' },
  pressed: { opacity: 0.75 },
});
