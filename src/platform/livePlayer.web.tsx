import Hls from 'hls.js/light';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { LivePlayerProps } from './facilities';

/** Closer to the camera than the usual three segments, and still smooth on one machine. */
const SETTINGS = { liveSyncDuration: 3, maxBufferLength: 10, backBufferLength: 10 };

/**
 * Plays a live's HLS stream by hls.js wherever it can: Chromium's own player claims to know HLS and
 * now and then jumps back by seconds.
 */
export function LivePlayer({ uri, isPlaying, onReady, onFailed }: LivePlayerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const player = useRef<Hls>(null);
  const fail = useEffectEvent(() => onFailed?.());

  useEffect(() => {
    const element = video.current;
    if (!element) return;
    if (!Hls.isSupported()) {
      element.src = uri;
      return;
    }
    const hls = new Hls(SETTINGS);
    player.current = hls;
    hls.on(Hls.Events.ERROR, (_event, { fatal }) => fatal && fail());
    hls.loadSource(uri);
    hls.attachMedia(element);
    return () => {
      player.current = null;
      hls.destroy();
    };
  }, [uri]);

  useEffect(() => {
    const element = video.current;
    if (!element) return;
    if (!isPlaying) return element.pause();
    // A neighbour's player has stood still meanwhile, seconds behind.
    const live = player.current?.liveSyncPosition;
    if (live) element.currentTime = live;
    element.muted = false;
    element.play().catch(() => {
      // Browsers refuse sound before the first touch: the picture comes without it.
      element.muted = true;
      element.play().catch(() => {});
    });
  }, [isPlaying]);

  return (
    <video
      ref={video}
      muted={!isPlaying}
      playsInline
      onLoadedData={onReady}
      onError={onFailed}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
