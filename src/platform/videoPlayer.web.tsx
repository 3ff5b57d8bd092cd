import { useEffect, useRef } from 'react';
import type { VideoPlayerProps } from './facilities';

export function VideoPlayer({
  uri,
  fit,
  isPlaying = false,
  isMuted = false,
  hasControls = false,
  onReady,
  onFailed,
}: VideoPlayerProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    // A browser that refuses to start with sound leaves the start to the controls.
    if (isPlaying) video.current?.play().catch(() => {});
    else video.current?.pause();
  }, [isPlaying]);
  return (
    <video
      ref={video}
      // Safari draws no first frame unless it is asked for a moment of the video.
      src={`${uri}#t=0.001`}
      preload={isPlaying ? 'auto' : 'metadata'}
      muted={isMuted}
      controls={hasControls}
      playsInline
      onLoadedData={onReady}
      onError={onFailed}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: fit }}
    />
  );
}
