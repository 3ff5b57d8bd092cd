import { useEffect, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { openAddress } from '../../platform/links';
import { VideoPlayer } from '../../platform/videoPlayer';
import type { RoomStats } from '../../server/contracts/live.ts';
import { formatTime } from '../../ui/formatTime';
import { Icon } from '../../ui/icons/Icon';
import { OVER_VIDEO_TEXT, useAurora } from '../kit/aurora';
import { AuroraGradient } from '../kit/Gradient';
import { GlassPill } from '../kit/LiveButtons';

/** Runs down between two answers of the back end, which sets it right. */
function useCountdown(seconds: number) {
  const [left, setLeft] = useState(seconds);
  useEffect(() => {
    setLeft(seconds);
    const timer = setInterval(() => setLeft((now) => Math.max(0, now - 1)), 1000);
    return () => clearInterval(timer);
  }, [seconds]);
  return left;
}

const hostOf = (address: string) => address.replace(/^https?:\/\//, '').replace(/\/.*$/, '');

const whole = (address: string) => (/^https?:\/\//i.test(address) ? address : `https://${address}`);

type Props = { name: string; stats: RoomStats };

/** What a streamer shows while away: a picture or a video, a word, and when they are back. */
export function PauseLayer({ name, stats }: Props) {
  const { t } = useI18n();
  const aurora = useAurora();
  const left = useCountdown(stats.pause_seconds_left);
  const { pause_media_url: media, pause_message: message, pause_cta_url: address } = stats;
  const title = [
    ...(name ? [name] : []),
    `${t('vayLive.viewerPausedTitle')} — ${t('vayLive.viewerPausedSub')}`,
  ].join(' · ');
  return (
    <View style={[styles.layer, !!media && styles.dark]}>
      {!!media &&
        (stats.pause_media_type === 'video' ? (
          <VideoPlayer key={media} uri={media} fit="contain" isPlaying />
        ) : (
          <Image source={{ uri: media }} resizeMode="contain" style={StyleSheet.absoluteFill} />
        ))}
      <View style={styles.words}>
        <GlassPill style={styles.pill}>
          <Icon name="pause" size={14} color="#f8fafc" />
          <Text role="status" numberOfLines={1} style={styles.text}>
            {title}
          </Text>
        </GlassPill>
        {left > 0 && (
          <GlassPill style={styles.pill}>
            <Icon name="time-outline" size={14} color="#f8fafc" />
            <Text style={styles.text}>
              {t('vayLive.viewerResumeIn', { time: formatTime(left) })}
            </Text>
          </GlassPill>
        )}
        {!!message && (
          <Text numberOfLines={2} style={[styles.message, OVER_VIDEO_TEXT]}>
            “{message}”
          </Text>
        )}
        {!!address && (
          <Pressable
            role="link"
            onPress={() => void openAddress(whole(address)).catch(() => {})}
            style={styles.action}
          >
            <AuroraGradient />
            <Icon name="cart" size={18} color={aurora.onAccent} />
            <Text numberOfLines={1} style={[styles.actionText, { color: aurora.onAccent }]}>
              {stats.pause_cta_label || hostOf(address)}
            </Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  dark: { backgroundColor: '#020617' },
  words: {
    position: 'absolute',
    top: 116,
    left: 16,
    right: 16,
    gap: 10,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  pill: { paddingHorizontal: 14, paddingVertical: 8, maxWidth: '100%' },
  text: { flexShrink: 1, color: '#f8fafc', fontSize: 14, fontVariant: ['tabular-nums'] },
  message: { color: '#f8fafc', fontSize: 16, fontStyle: 'italic', textAlign: 'center' },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 48,
    paddingHorizontal: 20,
    borderRadius: 24,
    overflow: 'hidden',
  },
  actionText: { fontSize: 16, fontWeight: '600', flexShrink: 1 },
});
