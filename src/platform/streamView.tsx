import { VideoTrack, type VideoTrackProps } from '@livekit/react-native';
import { RTCView } from '@livekit/react-native-webrtc';
import { StyleSheet } from 'react-native';
import type { StreamViewProps } from './facilities';

/** Pictures lie in layers of their own, below the app's: an own picture needs the upper one. */
const BELOW = 0;
const ABOVE = 1;

export function StreamView({ stream, track, isMirrored, isAbove }: StreamViewProps) {
  const look = { mirror: isMirrored, zOrder: isAbove ? ABOVE : BELOW, objectFit: 'cover' } as const;
  // This view tells the room how large the picture shows, and so how much of it to send.
  const publication = track && { track, trackSid: track.sid };
  if (publication)
    return (
      <VideoTrack
        {...look}
        trackRef={{ publication } as unknown as VideoTrackProps['trackRef']}
        style={StyleSheet.absoluteFill}
      />
    );
  const { toURL } = stream as MediaStream & { toURL?: () => string };
  return <RTCView {...look} streamURL={toURL?.call(stream)} style={StyleSheet.absoluteFill} />;
}
