import type { LivePlayerProps } from './facilities';
import { VideoPlayer } from './videoPlayer';

/** Plays a live's HLS stream; the phone's own player knows how. */
export function LivePlayer({ uri, isPlaying, onReady, onFailed }: LivePlayerProps) {
  return (
    <VideoPlayer
      uri={uri}
      fit="cover"
      isPlaying={isPlaying}
      isMuted={!isPlaying}
      onReady={onReady}
      onFailed={onFailed}
    />
  );
}
