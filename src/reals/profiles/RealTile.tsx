import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { getAbsoluteMediaUrl, photoOfWidth } from '../../platform/mediaAddress';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme } from '../../ui/theme';
import { thumbnailOf, youTubeId } from '../media/youTube';
import type { Real } from '../records';
import { categoryLabel } from './categoryLabel';

type Props = { real: Real; isTall: boolean; onOpen: (real: Real) => void };

/** The widest a tile gets on a phone. */
const WIDTH = 200;

/** One of somebody's posts on their page. */
export function RealTile({ real, isTall, onOpen }: Props) {
  const styles = useRealTileStyles();
  const { t } = useI18n();
  const image = getAbsoluteMediaUrl(real.image_url);
  const video = youTubeId(real.video_url);
  const picture = image ? photoOfWidth(image, WIDTH) : video && thumbnailOf(video);
  const height = isTall ? 200 : 140;
  return (
    <Pressable
      onPress={() => onOpen(real)}
      role="button"
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      {picture ? (
        <Image source={{ uri: picture }} resizeMode="cover" style={[styles.picture, { height }]} />
      ) : (
        <View style={[styles.picture, styles.missing, { height }]}>
          <Icon
            name={real.is_multi ? 'layers-outline' : 'image-outline'}
            size={32}
            color="#B9C2D0"
          />
        </View>
      )}
      <View style={styles.badges}>
        {!!real.is_multi && (
          <View style={[styles.badge, styles.multi]}>
            <Text style={styles.multiText}>Multi</Text>
          </View>
        )}
        {!!real.categorie_real && (
          <View style={styles.badge}>
            <Text style={styles.badgeText} numberOfLines={1}>
              {categoryLabel(t, real.categorie_real)}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.texts}>
        <Text style={styles.title} numberOfLines={2}>
          {real.titre_real}
        </Text>
        <View style={styles.counts}>
          <Icon name="heart" size={14} color="#ef4444" />
          <Text style={styles.count}>{real.likes_count}</Text>
          <Icon name="chatbubble" size={13} color="#B9C2D0" style={styles.second} />
          <Text style={styles.count}>{real.comments_count}</Text>
        </View>
      </View>
    </Pressable>
  );
}

// The card under the tiles is dark in both themes, and so are they.
const createRealTileStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    tile: {
      flex: 1,
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: 'rgba(0, 0, 0, 0.65)',
    },
    pressed: { opacity: 0.75 },
    picture: { width: '100%', backgroundColor: '#171B22' },
    missing: { alignItems: 'center', justifyContent: 'center' },
    badges: { position: 'absolute', top: 8, right: 8, left: 8, flexDirection: 'row', gap: 6 },
    badge: {
      flexShrink: 1,
      height: 24,
      justifyContent: 'center',
      paddingHorizontal: 8,
      borderRadius: 12,
      backgroundColor: 'rgba(0, 0, 0, 0.6)',
    },
    multi: { flexShrink: 0, backgroundColor: colors.primaryAlpha(0.85) },
    badgeText: {
      color: '#fff',
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
    multiText: {
      color: colors.textInverse,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
    texts: { flexGrow: 1, padding: 10, gap: 4, justifyContent: 'space-between' },
    title: {
      color: '#EEF1F6',
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.semibold,
    },
    counts: { flexDirection: 'row', alignItems: 'center', gap: 5 },
    count: { color: '#B9C2D0', fontSize: fontSize.sm, fontVariant: ['tabular-nums'] },
    second: { marginLeft: 8 },
  });

const useRealTileStyles = makeStyles(createRealTileStyles);
