import { memo, useEffect, useState } from 'react';
import { ActivityIndicator, Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { LivePlayer } from '../../platform/livePlayer';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { Icon } from '../../ui/icons/Icon';
import { useSlowly } from '../../ui/loading/useSlowly';
import { OVER_VIDEO_TEXT, useAurora } from '../kit/aurora';
import { AuroraGradient } from '../kit/Gradient';
import { LiveApi } from '../LiveApi';
import { LiveChat } from '../room/LiveChat';
import { EndedLayer } from './EndedLayer';
import { PageHeader } from './PageHeader';
import { PauseLayer } from './PauseLayer';
import { isEvent, isOpen, thumbUrl } from './rooms';
import { useViewing } from './useViewing';

type Props = {
  room: LiveRoom;
  height: number;
  isCurrent: boolean;
  /** Next to the one on the screen: its player gets ready. */
  isNear: boolean;
  onUnlock: (room: LiveRoom) => void;
  onClose: () => void;
};

/** One live on the whole screen. All that belongs to it is kept here, and by no other page. */
export const LivePage = memo(function LivePage({
  room,
  height,
  isCurrent,
  isNear,
  onUnlock,
  onClose,
}: Props) {
  const { t } = useI18n();
  const aurora = useAurora();
  const isInside = isOpen(room);
  const { state, see } = useViewing(room, isCurrent && isInside);
  const { phase, stats, player } = state;
  const [isFollowing, setFollowing] = useState(room.is_following);
  const [still] = useState(() => thumbUrl(room, Date.now()));
  const isWaiting = useSlowly(isCurrent && (phase === 'buffering' || phase === 'resuming'));
  const hasPlayer = isInside && isNear && !!room.hls_url && phase !== 'paused' && phase !== 'ended';

  useEffect(() => setFollowing(room.is_following), [room.is_following]);
  const follow = () => {
    const next = !isFollowing;
    setFollowing(next);
    LiveApi.followStreamer(room.streamer_id, next).catch(() => setFollowing(!next));
  };

  return (
    <View style={[styles.page, { height, backgroundColor: aurora.page }]}>
      {!!still && (
        <Image source={{ uri: still }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      )}
      {hasPlayer && (
        <LivePlayer
          key={player}
          uri={room.hls_url}
          isPlaying={isCurrent}
          onReady={() => see({ type: 'played' })}
          onFailed={() => isCurrent && see({ type: 'failed' })}
        />
      )}
      <View style={[styles.scrim, styles.scrimTop]}>
        <AuroraGradient colors={['#020617', '#020617']} opacity={[0.6, 0]} direction="vertical" />
      </View>
      <View style={[styles.scrim, styles.scrimBottom]}>
        <AuroraGradient colors={['#020617', '#020617']} opacity={[0, 0.7]} direction="vertical" />
      </View>
      {phase === 'paused' && stats && <PauseLayer name={room.streamer_name} stats={stats} />}
      {isWaiting && (
        <View role="status" style={styles.waiting}>
          <ActivityIndicator size="large" color="#fff" />
          <Text style={[styles.waitingText, OVER_VIDEO_TEXT]}>
            {t(phase === 'resuming' ? 'vayLive.studio.paused.resuming' : 'vayLive.viewerBuffering')}
          </Text>
        </View>
      )}
      {!isInside && (
        <View style={styles.gate}>
          <Icon name={isEvent(room) ? 'ticket' : 'lock-closed'} size={40} color="#f8fafc" />
          <Text style={styles.gateTitle}>{room.title}</Text>
          <Pressable role="button" onPress={() => onUnlock(room)} style={styles.gateButton}>
            <AuroraGradient />
            <Text style={[styles.gateText, { color: aurora.onAccent }]}>
              {t(isEvent(room) ? 'vayLive.feed.gateEvent' : 'vayLive.feed.gatePassword')}
            </Text>
          </Pressable>
        </View>
      )}
      {isCurrent && isInside && phase !== 'ended' && <LiveChat room={room.room_code} />}
      <PageHeader
        room={room}
        viewers={stats?.viewers || room.viewers || 0}
        isFollowing={isFollowing}
        onFollow={follow}
      />
      {isCurrent && phase === 'ended' && <EndedLayer onClose={onClose} />}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { width: '100%', overflow: 'hidden' },
  scrim: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  scrimTop: { top: 0, height: 150 },
  scrimBottom: { bottom: 0, height: 260 },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    pointerEvents: 'none',
  },
  waitingText: { color: '#f8fafc', fontSize: 16, fontWeight: '600' },
  gate: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    padding: 32,
    backgroundColor: 'rgba(2,6,23,0.72)',
  },
  gateTitle: { color: '#f8fafc', fontSize: 20, fontWeight: '700', textAlign: 'center' },
  gateButton: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 24,
    borderRadius: 24,
    overflow: 'hidden',
  },
  gateText: { fontSize: 16, fontWeight: '600' },
});
