import type { Recording } from './facilities';

/** The first one that the browser can write. AAC plays everywhere, so it comes first. */
const TYPES = ['audio/mp4;codecs=mp4a.40.2', 'audio/webm;codecs=opus', 'audio/ogg;codecs=opus'];

/** Pages that came over an unsafe connection get no microphone at all. */
export async function hasMicrophone(): Promise<boolean> {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some(({ kind }) => kind === 'audioinput');
}

/** The browser names the file; its type gives it its ending when it is sent. */
export async function startRecording(_name: string): Promise<Recording> {
  const mimeType = TYPES.find((type) => MediaRecorder.isTypeSupported(type));
  const microphone = await navigator.mediaDevices.getUserMedia({ audio: true });
  const recorder = new MediaRecorder(microphone, { mimeType });
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => parts.push(data);
  const file = new Promise<string>((resolve) => {
    // Also comes by itself, when the microphone is pulled out.
    recorder.onstop = () => {
      const type = recorder.mimeType.split(';', 1)[0];
      resolve(URL.createObjectURL(new Blob(parts, { type })));
    };
  });
  recorder.start();
  const startedAt = Date.now();

  return {
    elapsed: () => Date.now() - startedAt,
    stop: () => {
      if (recorder.state !== 'inactive') recorder.stop();
      for (const track of microphone.getTracks()) track.stop();
      return file;
    },
  };
}

export async function deleteRecording(uri: string): Promise<void> {
  URL.revokeObjectURL(uri);
}

export const recordingSize = async (uri: string): Promise<number> =>
  (await (await fetch(uri)).blob()).size;
