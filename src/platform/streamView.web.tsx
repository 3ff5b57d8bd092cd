import { useLayoutEffect, useRef } from 'react';
import type { StreamViewProps } from './facilities';

export function StreamView({ stream, track, isMirrored }: StreamViewProps) {
  const video = useRef<HTMLVideoElement>(null);
  useLayoutEffect(() => {
    const element = video.current;
    if (!element) return;
    // Attached, the room knows how large the picture shows, and so how much of it to send.
    if (track) track.attach(element);
    else element.srcObject = stream;
    element.play().catch(() => {});
    return () => {
      track?.detach(element);
      element.srcObject = null;
    };
  }, [stream, track]);
  return (
    <video
      ref={video}
      aria-hidden
      muted
      autoPlay
      playsInline
      style={{
        position: 'absolute',
        inset: 0,
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        transform: isMirrored ? 'scaleX(-1)' : undefined,
      }}
    />
  );
}
