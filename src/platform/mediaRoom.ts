import { AudioSession, registerGlobals } from '@livekit/react-native';
import type * as LiveKit from 'livekit-client';
import { audioModule } from './nativeModules';

/** What the phone's stack adds to a camera's track. */
type PhoneTrack = MediaStreamTrack & {
  _switchCamera?: () => void;
  _setVideoEffect?: (name: string) => void;
  _setVideoEffects?: (names: string[]) => void;
};

/** The room library reads each device's label as a text; phones leave some out. */
function labelDevices() {
  const devices = navigator.mediaDevices;
  const list = devices.enumerateDevices.bind(devices);
  devices.enumerateDevices = async () => {
    const found: unknown = await list();
    if (!Array.isArray(found)) return [];
    return found.map(({ deviceId = '', kind = '', groupId = '', label }) => ({
      deviceId,
      kind,
      groupId,
      label: String(label ?? ''),
    })) as MediaDeviceInfo[];
  };
}

let client: Promise<typeof LiveKit> | undefined;

/** The room library, on what it needs of a browser. */
export function loadLiveKit(): Promise<typeof LiveKit> {
  if (!client) {
    registerGlobals();
    labelDevices();
    client = import('livekit-client');
  }
  return client;
}

/** Turns to the phone's other camera. The track stays the same one. */
export async function otherCamera(camera: MediaStreamTrack): Promise<MediaStreamTrack | null> {
  (camera as PhoneTrack)._switchCamera?.();
  return null;
}

/** Lets a native processor draw into the camera's frames; false when the phone can't. */
export function runFrameProcessor(camera: MediaStreamTrack, name: string): boolean {
  const track = camera as PhoneTrack;
  if (track._setVideoEffect) track._setVideoEffect(name);
  else if (track._setVideoEffects) track._setVideoEffects([name]);
  else return false;
  return true;
}

/** The phone plays what is received by itself. */
export const playSound = (_track: LiveKit.RemoteTrack) => {};
export const stopSound = (_track: LiveKit.RemoteTrack) => {};

export const startCallSound = () => AudioSession.startAudioSession();

/** Loudspeaker or earpiece. */
export async function setSpeaker(isOn: boolean) {
  if (audioModule?.setSpeakerOn) await audioModule.setSpeakerOn(isOn);
  else await AudioSession.selectAudioOutput(isOn ? 'speaker' : 'earpiece');
}

export async function endCallSound() {
  await audioModule?.reset?.();
  await AudioSession.stopAudioSession();
}
