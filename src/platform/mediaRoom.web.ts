import type * as LiveKit from 'livekit-client';

export const loadLiveKit = (): Promise<typeof LiveKit> => import('livekit-client');

/** A track from the next camera; null where there is only one. */
export async function otherCamera(camera: MediaStreamTrack): Promise<MediaStreamTrack | null> {
  const devices = await navigator.mediaDevices.enumerateDevices();
  const cameras = devices.filter(({ kind }) => kind === 'videoinput');
  const { deviceId, width, height } = camera.getSettings();
  const place = cameras.findIndex((one) => one.deviceId === deviceId);
  const next = cameras[(place + 1) % cameras.length];
  if (!next || next.deviceId === deviceId) return null;
  // Phones open one camera at a time.
  camera.stop();
  const video = { deviceId: { exact: next.deviceId }, width, height };
  const stream = await navigator.mediaDevices.getUserMedia({ video });
  return stream.getVideoTracks()[0] ?? null;
}

/** Browsers have no native processor. */
export const runFrameProcessor = (_camera: MediaStreamTrack, _name: string) => false;

/** How loud an earpiece is: as far as a browser can go in place of one. */
const QUIET = 0.25;

const heard = new Set<LiveKit.RemoteAudioTrack>();
let volume = 1;

const isSound = (track: LiveKit.RemoteTrack): track is LiveKit.RemoteAudioTrack =>
  track.kind === 'audio';

export function playSound(track: LiveKit.RemoteTrack) {
  if (!isSound(track)) return;
  heard.add(track);
  track.attach();
  track.setVolume(volume);
}

export function stopSound(track: LiveKit.RemoteTrack) {
  if (!isSound(track)) return;
  heard.delete(track);
  track.detach();
}

export const startCallSound = async () => {};

export async function setSpeaker(isOn: boolean) {
  volume = isOn ? 1 : QUIET;
  for (const track of heard) track.setVolume(volume);
}

export async function endCallSound() {
  for (const track of heard) track.detach();
  heard.clear();
}
