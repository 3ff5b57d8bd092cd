import { PermissionsService } from '../../ui/PermissionsService';

export const MEDIA_CONSTRAINTS = {
  audioOnly: {
    echoCancellation: true,
    noiseSuppression: true,
    autoGainControl: true,
    sampleRate: 48_000,
  },
  video: {
    facingMode: 'user',
    width: { ideal: 1280, max: 1920 },
    height: { ideal: 720, max: 1080 },
    frameRate: { ideal: 30, max: 60 },
  },
} satisfies Record<string, MediaTrackConstraints>;

/** A new record each time: callers may change it. */
export const getMediaConstraints = (wantsVideo: boolean): MediaStreamConstraints => ({
  audio: MEDIA_CONSTRAINTS.audioOnly,
  video: wantsVideo && MEDIA_CONSTRAINTS.video,
});

/** Asks for what a call needs, in one request; never rejects. */
export const ensureCallPermissions = (wantsCamera: boolean) =>
  PermissionsService.ensureCall(wantsCamera);

/** The microphone is switched off in the app's own settings, or refused, and there is no camera. */
export class NothingToSendError extends Error {}

async function open(constraints: MediaStreamConstraints): Promise<MediaStream> {
  const { mediaDevices } = navigator;
  try {
    return await mediaDevices.getUserMedia(constraints);
  } catch (error) {
    // A computer without a camera, or with one that another program holds, can still talk.
    if (!constraints.video || !constraints.audio) throw error;
    console.warn('[LiveKit] No camera → audio-only stream');
    return mediaDevices.getUserMedia({ audio: constraints.audio });
  }
}

/** Takes camera and microphone as far as the person lets us; rejects when that is neither. */
export async function captureStream(wantsVideo: boolean): Promise<MediaStream> {
  const { camera, microphone } = await ensureCallPermissions(wantsVideo);
  if (!microphone) console.warn('[LiveKit] Microphone permission denied');
  if (wantsVideo && !camera) console.warn('[LiveKit] Camera permission denied → audio-only stream');
  const constraints = getMediaConstraints(wantsVideo && camera);
  if (!microphone && !constraints.video) throw new NothingToSendError();
  if (!microphone) constraints.audio = false;
  const stream = await open(constraints);
  for (const track of stream.getTracks())
    if (!track.label)
      try {
        const value = track.kind === 'video' ? 'camera' : 'microphone';
        Object.defineProperty(track, 'label', { value });
      } catch {
        // The room library gets by without, as long as the platform lets it.
      }
  return stream;
}
