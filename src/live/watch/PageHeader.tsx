import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { Avatar } from '../../ui/Avatar';
import { Icon } from '../../ui/icons/Icon';
import { useAurora } from '../kit/aurora';
import { AuroraGradient } from '../kit/Gradient';
import { GlassPill } from '../kit/LiveButtons';
import { avatarUrl, formatCount, tierOf } from './rooms';

type Props = {
  room: LiveRoom;
  viewers: number;
  isFollowing: boolean;
  onFollow: () => void;
};

/** Who streams, how many look, and how far the live has come. The close button is the viewer's. */
export function PageHeader({ room, viewers, isFollowing, onFollow }: Props) {
  const { t } = useI18n();
  const aurora = useAurora();
  const tier = tierOf(viewers + (room.like_count || 0));
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <GlassPill style={styles.streamer}>
          <Avatar photo={avatarUrl(room.streamer_avatar)} size={38} />
          <View style={styles.names}>
            <Text numberOfLines={1} style={styles.name}>
              {room.streamer_name}
            </Text>
            {room.followers > 0 && (
              <Text style={[styles.followers, { color: aurora.rose }]}>
                ♥ {formatCount(room.followers, 'overlay')}
              </Text>
            )}
          </View>
          <Pressable
            role="button"
            aria-pressed={isFollowing}
            onPress={onFollow}
            style={[styles.follow, isFollowing && styles.following]}
          >
            {!isFollowing && <AuroraGradient />}
            {!isFollowing && <Icon name="add" size={16} color={aurora.onAccent} />}
            <Text numberOfLines={1} style={styles.followText}>
              {t(isFollowing ? 'vayLive.feed.following' : 'vayLive.feed.follow')}
            </Text>
          </Pressable>
        </GlassPill>
        <GlassPill style={styles.viewers}>
          <Icon name="eye" size={16} color="#f8fafc" />
          <Text style={styles.count}>{formatCount(viewers, 'overlay')}</Text>
        </GlassPill>
      </View>
      <GlassPill style={styles.ranking}>
        <Icon name="trophy" size={13} color="#f4c76a" />
        <Text style={styles.rank}>{t('vayLive.feed.ranking')}</Text>
        <Text style={[styles.rank, styles.tier]}>{t(`vayLive.feed.tiers.${tier.label}`)}</Text>
        <View style={styles.track}>
          <View style={{ width: `${Math.round(tier.fill * 100)}%`, height: 4 }}>
            <AuroraGradient direction="horizontal" />
          </View>
        </View>
      </GlassPill>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 12, left: 12, right: 68, gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  streamer: { flexShrink: 1, height: 48, paddingLeft: 5, paddingRight: 5, gap: 8 },
  names: { flexShrink: 1 },
  name: { color: '#f8fafc', fontSize: 14, fontWeight: '700' },
  followers: { fontSize: 12, fontWeight: '600' },
  follow: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    overflow: 'hidden',
  },
  following: { backgroundColor: 'rgba(255,255,255,0.2)' },
  followText: { color: '#fff', fontSize: 14, fontWeight: '600' },
  viewers: { height: 36, paddingHorizontal: 12 },
  count: { color: '#f8fafc', fontSize: 14, fontWeight: '700', fontVariant: ['tabular-nums'] },
  ranking: { alignSelf: 'flex-start', height: 28, paddingHorizontal: 12, gap: 8 },
  rank: { color: '#cbd5e1', fontSize: 12 },
  tier: { color: '#f8fafc', fontWeight: '700' },
  track: {
    width: 76,
    height: 4,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: 'rgba(255,255,255,0.25)',
  },
});
