import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoPlayerProps } from './facilities';

/** Enough for the first frame; many videos may stand in one conversation. */
const STILL_BUFFER = { preferredForwardBufferDuration: 1, maxBufferBytes: 2_000_000 };

export function VideoPlayer({
  uri,
  fit,
  isPlaying = false,
  isMuted = false,
  hasControls = false,
  onReady,
  onFailed,
}: VideoPlayerProps) {
  const player = useVideoPlayer(uri, (created) => {
    if (!isPlaying) created.bufferOptions = STILL_BUFFER;
  });
  const report = useEffectEvent((status: string) => {
    if (status === 'readyToPlay') onReady?.();
    if (status === 'error') onFailed?.();
  });
  useEventListener(player, 'statusChange', ({ status }) => report(status));
  useEffect(() => {
    player.muted = isMuted;
    if (isPlaying) player.play();
    else player.pause();
  }, [player, isPlaying, isMuted]);
  return (
    <VideoView
      player={player}
      contentFit={fit}
      nativeControls={hasControls}
      // The other kind of surface ignores round corners and lags behind a scrolling list.
      surfaceType="textureView"
      style={StyleSheet.absoluteFill}
    />
  );
}
