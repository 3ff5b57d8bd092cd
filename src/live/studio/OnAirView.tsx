import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { RoomStats } from '../../server/contracts/live.ts';
import { useAurora } from '../kit/aurora';
import { GlassPill, RailButton } from '../kit/LiveButtons';
import { LiveChat } from '../room/LiveChat';
import { formatCount } from '../watch/rooms';
import { clock } from './form';

type Props = {
  room: string;
  startedAt: number;
  stats: RoomStats | null;
  /** Whether a picture is sent at all. */
  isSending: boolean;
  isMuted: boolean;
  onMic: () => void;
  onFlip: () => void;
  onPause: () => void;
  onEnd: () => void;
};

function Clock({ startedAt }: { startedAt: number }) {
  const [now, setNow] = useState(startedAt);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return <Text style={styles.clock}>{clock(now - startedAt)}</Text>;
}

export function OnAirView({
  room,
  startedAt,
  stats,
  isSending,
  isMuted,
  onMic,
  onFlip,
  onPause,
  onEnd,
}: Props) {
  const { t } = useI18n();
  const aurora = useAurora();
  const figures = [
    { label: t('vayLive.studio.stats.spectators'), value: stats?.viewers ?? 0, color: '#f8fafc' },
    { label: t('vayLive.studio.stats.likes'), value: stats?.like_count ?? 0, color: aurora.rose },
    { label: t('vayLive.studio.stats.vayCoin'), value: stats?.earnings ?? 0, color: '#8fb6ff' },
  ];
  return (
    <View style={styles.view}>
      <LiveChat key={room} room={room} variant="streamer" />
      <View style={styles.head}>
        <View style={styles.row}>
          <GlassPill style={styles.onAir}>
            {/* "LIVE" is true only while a picture goes out. */}
            {isSending && <View style={styles.dot} />}
            {isSending && <Text style={styles.live}>LIVE</Text>}
            <Clock startedAt={startedAt} />
          </GlassPill>
          <Pressable role="button" onPress={onEnd} style={styles.end}>
            <Text style={styles.endText}>{t('vayLive.studio.end')}</Text>
          </Pressable>
        </View>
        <View style={styles.row}>
          {figures.map(({ label, value, color }) => (
            <View key={label} style={[styles.figure, { backgroundColor: aurora.glassStrong }]}>
              <Text style={[styles.value, { color }]}>{formatCount(value, 'overlay')}</Text>
              <Text numberOfLines={1} style={styles.name}>
                {label}
              </Text>
            </View>
          ))}
        </View>
        {!isSending && (
          <View role="status" style={[styles.note, { backgroundColor: aurora.glassStrong }]}>
            <Text style={styles.noteText}>{t('vayLive.studio.noCamera')}</Text>
          </View>
        )}
      </View>
      <View style={styles.rail}>
        <RailButton
          icon="camera-reverse"
          label={t('vayLive.studio.rail.camera')}
          caption={t('vayLive.studio.rail.camera')}
          color="#f8fafc"
          onPress={onFlip}
        />
        <RailButton
          icon={isMuted ? 'mic-off' : 'mic'}
          label={t('vayLive.studio.rail.micro')}
          caption={t('vayLive.studio.rail.micro')}
          color={isMuted ? aurora.rose : '#34d399'}
          onPress={onMic}
        />
        <RailButton
          icon="pause"
          label={t('vayLive.studio.pause.start')}
          caption={t('vayLive.studio.pause.manage')}
          color="#f8fafc"
          onPress={onPause}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  head: { position: 'absolute', top: 12, left: 12, right: 12, gap: 10, pointerEvents: 'box-none' },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  onAir: { height: 40, paddingHorizontal: 16, gap: 8 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#ff4d4f' },
  live: { color: '#f8fafc', fontSize: 14, fontWeight: '800' },
  clock: { color: '#f8fafc', fontSize: 14, fontWeight: '600', fontVariant: ['tabular-nums'] },
  end: {
    minWidth: 72,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: '#8c2436',
  },
  endText: { color: '#fff', fontSize: 16, fontWeight: '700' },
  figure: { flex: 1, alignItems: 'center', paddingVertical: 8, borderRadius: 14 },
  value: { fontSize: 18, fontWeight: '800', fontVariant: ['tabular-nums'] },
  name: { color: '#cbd5e1', fontSize: 12 },
  note: { padding: 12, borderRadius: 14 },
  noteText: { color: '#f8fafc', fontSize: 14, textAlign: 'center' },
  rail: { position: 'absolute', right: 12, bottom: '34%', gap: 12 },
});
