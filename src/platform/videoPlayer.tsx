import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import type { VideoPlayerProps } from './facilities';

/** Enough for the first frame; many videos may stand in one conversation. */
const STILL_BUFFER = { preferredForwardBufferDuration: 1, maxBufferBytes: 2_000_000 };

/** Touches go on to the controls. */
const NO_TOUCH = { pointerEvents: 'none' } as const;

export function VideoPlayer({
  uri,
  fit,
  isPlaying = false,
  isMuted = false,
  hasControls = false,
  isHeld = false,
  poster,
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
  useEffect(() => {
    if (isHeld) player.pause();
  }, [player, isHeld]);
  const [isDrawn, setDrawn] = useState(false);
  return (
    <>
      <VideoView
        player={player}
        contentFit={fit}
        nativeControls={hasControls}
        // The other kind of surface ignores round corners and lags behind a scrolling list.
        surfaceType="textureView"
        style={StyleSheet.absoluteFill}
        onFirstFrameRender={() => setDrawn(true)}
      />
      {!!poster && !isDrawn && (
        <Image
          source={{ uri: poster }}
          resizeMode={fit}
          style={[StyleSheet.absoluteFill, NO_TOUCH]}
        />
      )}
    </>
  );
}
