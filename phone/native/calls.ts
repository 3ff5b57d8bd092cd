import type { Area } from '../engine/standIns.ts';

type Wish = { audio?: unknown; video?: unknown };
type Took = (id: string, tracks: object[]) => void;

/**
 * Camera and microphone of calls, which record nothing. Rooms with sound and picture can't be
 * entered: the tests in real browsers show those.
 */
export const calls: Area = (device) => ({
  modules: {
    LivekitReactNativeModule: {
      configureAudio: async () => {},
      startAudioSession: async () => {},
      stopAudioSession: async () => {},
      selectAudioOutput: async () => {},
    },
    WebRTCModule: {
      requestPermission: async () => true,
      enumerateDevices: (answer: (devices: object[]) => void) => device.later(() => answer([])),
      getUserMedia: ({ audio, video }: Wish, took: Took) => {
        const track = (kind: string) => ({
          id: crypto.randomUUID(),
          kind,
          label: '',
          enabled: true,
          remote: false,
          readyState: 'live',
          settings: {},
        });
        const tracks = [...(audio ? [track('audio')] : []), ...(video ? [track('video')] : [])];
        device.later(() => took(crypto.randomUUID(), tracks));
      },
      // Whoever joins a room hears at once that it doesn't work here.
      peerConnectionInit: () => false,
      mediaStreamCreate: () => {},
      mediaStreamAddTrack: () => {},
      mediaStreamRelease: () => {},
      mediaStreamTrackSetEnabled: () => {},
      mediaStreamTrackRelease: () => {},
      mediaStreamTrackSetVideoEffects: () => {},
      mediaStreamTrackApplyConstraints: async () => ({}),
    },
  },
});
