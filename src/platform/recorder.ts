import { AudioModule, type RecordingOptions, RecordingPresets } from 'expo-audio';
import { File } from 'expo-file-system';
import type { Recording } from './facilities';

/** AAC in .m4a: the recorder offers no Opus, and this plays on every phone and in every browser. */
const VOICE: RecordingOptions = {
  ...RecordingPresets.HIGH_QUALITY,
  numberOfChannels: 1,
  bitRate: 64_000,
};

export const hasMicrophone = async () => true;

/** Opens the microphone and records into a file of the cache folder. */
export async function startRecording(name: string): Promise<Recording> {
  const options = { ...VOICE, fileName: name };
  const recorder = new AudioModule.AudioRecorder(options);
  await recorder.prepareToRecordAsync(options);
  recorder.record();

  const end = async () => {
    await recorder.stop();
    const uri = recorder.uri ?? '';
    recorder.release();
    return uri;
  };
  let file: Promise<string> | undefined;
  return {
    elapsed: () => recorder.getStatus().durationMillis,
    stop: () => {
      file ??= end();
      return file;
    },
  };
}

export async function deleteRecording(uri: string): Promise<void> {
  new File(uri).delete();
}

/** Bytes. */
export const recordingSize = async (uri: string): Promise<number> => new File(uri).size;
