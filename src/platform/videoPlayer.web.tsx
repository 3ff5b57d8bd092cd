import { useEffect, useRef } from 'react';
import type { VideoPlayerProps } from './facilities';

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
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // A browser that refuses to start with sound leaves the start to the controls.
    if (isPlaying) video.current?.play().catch(() => {});
    else video.current?.pause();
  }, [isPlaying]);
  useEffect(() => {
    if (isHeld) video.current?.pause();
  }, [isHeld]);
  return (
    <video
      ref={video}
      // Safari draws no first frame unless it is asked for a moment of the video.
      src={`${uri}#t=0.001`}
      poster={poster}
      preload={isPlaying ? 'auto' : poster ? 'none' : 'metadata'}
      muted={isMuted}
      controls={hasControls}
      playsInline
      onLoadedData={onReady}
      onError={onFailed}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: fit }}
    />
  );
}
