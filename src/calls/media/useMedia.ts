import { useSyncExternalStore } from 'react';
import { liveKitService } from '../liveKitService';

type Event = Parameters<typeof liveKitService.on>[0];

const follow = (event: Event) => (listener: () => void) => liveKitService.on(event, listener);

const subscribe = {
  localStream: follow('localStream'),
  remoteStreams: follow('remoteStreams'),
  people: follow('people'),
  media: follow('localMediaState'),
  quality: follow('connectionQuality'),
  speaker: follow('speaker'),
  hands: follow('handStates'),
  mics: follow('micStates'),
};

const { getLocalStream, getRemoteStreams, getLocalMediaState, getQuality, isSpeakerOn } =
  liveKitService;

/** What the room shows of itself, always as it is now. */
export const useLocalStream = () => useSyncExternalStore(subscribe.localStream, getLocalStream);
export const useRemoteStreams = () =>
  useSyncExternalStore(subscribe.remoteStreams, getRemoteStreams);
export const usePeople = () => useSyncExternalStore(subscribe.people, liveKitService.getPeople);
export const useLocalMedia = () => useSyncExternalStore(subscribe.media, getLocalMediaState);
export const useQuality = () => useSyncExternalStore(subscribe.quality, getQuality);
export const useSpeaker = () => useSyncExternalStore(subscribe.speaker, isSpeakerOn);
export const useHands = () => useSyncExternalStore(subscribe.hands, liveKitService.getHandStates);
export const useMics = () => useSyncExternalStore(subscribe.mics, liveKitService.getMicStates);
