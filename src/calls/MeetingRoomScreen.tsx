import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAuth } from '../auth/AuthProvider';
import { useI18n } from '../i18n';
import type { MainRoutes } from '../ui/navigation/routes';
import { usePageHeading } from '../ui/page/usePageHeading';
import { useTheme } from '../ui/theme';
import { useLocalStream, usePeople, useQuality, useRemoteStreams } from './media/useMedia';
import { BarButton } from './meeting/BarButton';
import { MeetingControls } from './meeting/MeetingControls';
import { FocusStage, GridStage } from './meeting/Stage';
import { tilesOf } from './meeting/tiles';
import { useMeeting } from './meeting/useMeeting';

/** Several people in one room: one of them large, or all of them side by side. */
export function MeetingRoomScreen() {
  const { params } = useRoute() as { params: MainRoutes['MeetingRoom'] };
  const { roomCode, title, audioOnly = false } = params;
  const { t } = useI18n();
  const { user } = useAuth();
  const { top, bottom } = useSafeAreaInsets();
  const { state, leave } = useMeeting(roomCode, audioOnly);
  const [isGrid, setGrid] = useState(false);
  const heading = title || t('screens.calendar.share.defaultTitle');
  const page = usePageHeading(heading);

  const isJoined = state.phase === 'connected';
  const tiles = tilesOf({
    localStream: useLocalStream(),
    remoteStreams: useRemoteStreams(),
    people: usePeople(),
    myId: isJoined ? state.myId : undefined,
    myName: user?.pseudo_utilisateur || t('common.you'),
    unnamed: t('screens.call.participant'),
  });
  const { active = 0, max = Math.max(tiles.length, 1) } = isJoined ? state.limits : {};

  if (state.phase === 'failed')
    return (
      <View style={[styles.screen, styles.failed]}>
        <Text role="alert" style={styles.reason}>
          {state.reason}
        </Text>
        <BarButton icon="close" label={t('common.close')} size={72} look="off" onPress={leave} />
      </View>
    );

  const Stage = isGrid ? GridStage : FocusStage;
  return (
    <View style={[styles.screen, { paddingBottom: bottom + 16 }]}>
      <View style={[styles.stage, isGrid && { paddingTop: top + BAR }]}>
        {tiles.length > 0 ? (
          <Stage tiles={tiles} audioOnly={audioOnly} />
        ) : (
          <View style={styles.waiting}>
            {state.phase === 'connecting' && <ActivityIndicator size="large" color="#fff" />}
            <Text role="status" style={styles.waitingText}>
              {t(state.phase === 'ended' ? 'screens.call.ended' : 'screens.call.connecting')}
            </Text>
          </View>
        )}
      </View>
      <View style={[styles.top, { paddingTop: top + 12 }, !isGrid && styles.shade]}>
        <BarButton icon="arrow-back" label={t('common.labels.back')} look="plain" onPress={leave} />
        <View style={styles.about}>
          <Text {...page} role="heading" numberOfLines={1} style={styles.title}>
            {heading}
          </Text>
          <View style={styles.facts}>
            <Text style={styles.fact}>
              {`${t('screens.groupChat.places')}: ${Math.max(active, tiles.length)}/${max}  •  `}
              <Clock since={isJoined ? state.since : null} />
              {'  •  '}
            </Text>
            <Quality />
          </View>
        </View>
        <BarButton
          icon={isGrid ? 'albums' : 'grid-outline'}
          label={t(isGrid ? 'screens.call.showOne' : 'screens.call.showGrid')}
          look={isGrid ? 'chosen' : undefined}
          onPress={() => setGrid(!isGrid)}
        />
      </View>
      <MeetingControls
        tiles={tiles}
        audioOnly={audioOnly}
        myId={isJoined ? state.myId : undefined}
        onLeave={leave}
      />
    </View>
  );
}

const two = (part: number) => String(part).padStart(2, '0');

/** Minutes and seconds since the join: "62:05". */
function Clock({ since }: { since: number | null }) {
  const [now, setNow] = useState(0);
  useEffect(() => {
    if (since === null) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [since]);
  const seconds = since === null ? 0 : Math.max(0, Math.floor((now - since) / 1000));
  return `${two(Math.floor(seconds / 60))}:${two(seconds % 60)}`;
}

function Quality() {
  const { t } = useI18n();
  const { colors } = useTheme().theme;
  const isGood = useQuality() === 'good';
  return (
    <>
      <View style={[styles.dot, { backgroundColor: isGood ? colors.success : colors.error }]} />
      <Text role="status" numberOfLines={1} style={[styles.fact, styles.quality]}>
        {t(isGood ? 'common.good' : 'screens.call.reconnecting')}
      </Text>
    </>
  );
}

const BAR = 76;

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 20, backgroundColor: '#05070c' },
  stage: { flex: 1 },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  waitingText: { color: '#fff', fontSize: 16 },
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingBottom: 20,
  },
  shade: {
    backgroundImage: 'linear-gradient(to bottom, rgba(5, 7, 12, 0.78), rgba(5, 7, 12, 0))',
  },
  about: { flex: 1 },
  title: { color: '#fff', fontSize: 18, lineHeight: 24, fontWeight: '700' },
  facts: { flexDirection: 'row', alignItems: 'center' },
  fact: {
    color: 'rgba(255, 255, 255, 0.85)',
    fontSize: 14,
    lineHeight: 19,
    fontVariant: ['tabular-nums'],
  },
  quality: { flexShrink: 1 },
  dot: { width: 8, height: 8, marginRight: 6, borderRadius: 4 },
  failed: { alignItems: 'center', justifyContent: 'center', gap: 32, padding: 32 },
  reason: { color: '#fff', fontSize: 18, lineHeight: 26, textAlign: 'center' },
});
