import type { Recording, Sound, SoundProgress } from '../../../platform/facilities';
import { deleteRecording, recordingSize, startRecording } from '../../../platform/recorder';
import { openSound } from '../../../platform/sound';
import { formatTime } from '../../../ui/formatTime';
import { PermissionsService } from '../../../ui/PermissionsService';

export type AudioPlaybackStatus = {
  isLoaded: boolean;
  isPlaying: boolean;
  durationMillis: number;
  positionMillis: number;
  didJustFinish: boolean;
};

const REPORT_MS = 100;
/** Phones write no readable file for less. */
const SHORTEST_MS = 1200;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/**
 * The app's one recorder for voice messages, which also plays them back before they are sent.
 * Nothing here rejects: what fails is logged and answers false or null.
 */
export class AudioServiceClass {
  /** Milliseconds. */
  recordingDuration = 0;
  recordStartTs = 0;
  isRecording = false;
  isPlaying = false;
  currentUri: string | null = null;

  #recording: Recording | null = null;
  #reports: ReturnType<typeof setInterval> | undefined;
  /** Counts starts and ends: a start that another one overtook closes its microphone again. */
  #turn = 0;
  #sound: Sound | null = null;

  requestPermissions = (): Promise<boolean> => PermissionsService.ensureMic();

  /** Ends a recording that somebody else left open; its file stays. */
  async startRecording(onProgress?: (ms: number) => void): Promise<boolean> {
    this.#turn += 1;
    const turn = this.#turn;
    if (!(await this.requestPermissions())) {
      console.error('Audio permission not granted');
      return false;
    }
    try {
      await this.#recording?.stop().catch(() => {});
      this.#forget();
      const recording = await startRecording(`audio_${Date.now()}`);
      if (turn !== this.#turn) {
        await deleteRecording(await recording.stop());
        return false;
      }
      this.#recording = recording;
      this.isRecording = true;
      this.recordingDuration = 0;
      this.recordStartTs = Date.now();
      this.#reports = setInterval(() => {
        this.recordingDuration = recording.elapsed();
        onProgress?.(this.recordingDuration);
      }, REPORT_MS);
      return true;
    } catch (error) {
      console.error('Error starting recording:', error);
      return false;
    }
  }

  /** Answers the file, which is never shorter than 1.2 s. A start under way is called off. */
  async stopRecording(): Promise<string | null> {
    this.#turn += 1;
    const recording = this.#recording;
    if (!recording) return null;
    try {
      await wait(this.recordStartTs + SHORTEST_MS - Date.now());
      const uri = await recording.stop();
      if (recording === this.#recording) this.#forget();
      this.currentUri = uri;
      return uri;
    } catch (error) {
      console.error('Error stopping recording:', error);
      return null;
    }
  }

  /** Ends the recording at once and deletes its file. */
  async cancelRecording(): Promise<void> {
    this.#turn += 1;
    const recording = this.#recording;
    if (!recording) return;
    this.#forget();
    try {
      await this.deleteFile(await recording.stop());
    } catch (error) {
      console.error('Error canceling recording:', error);
    }
  }

  /** Deletes a recording that won't be sent; one that has gone already is no failure. */
  deleteFile = (uri: string): Promise<void> => deleteRecording(uri).catch(() => {});

  getRecordingDuration = (): number => this.recordingDuration;

  async loadAudio(uri: string): Promise<boolean> {
    if (this.isPlaying) await this.stop();
    this.currentUri = uri;
    return true;
  }

  /** Plays what was loaded, from its start. */
  async play(onStatus?: (status: AudioPlaybackStatus) => void): Promise<boolean> {
    if (!this.currentUri) return false;
    this.#sound?.release();
    let last: SoundProgress = { isPlaying: true, position: 0, duration: 0 };
    const report = (didJustFinish: boolean) =>
      onStatus?.({
        isLoaded: true,
        isPlaying: !didJustFinish && last.isPlaying,
        durationMillis: last.duration * 1000,
        positionMillis: last.position * 1000,
        didJustFinish,
      });
    this.#sound = openSound(this.currentUri, {
      onProgress: (progress) => {
        last = progress;
        report(false);
      },
      onEnd: (error) => {
        if (error) console.error('Error playing audio:', error);
        void this.stop();
        report(true);
      },
    });
    this.#sound.play();
    this.isPlaying = true;
    return true;
  }

  async pause(): Promise<void> {
    if (!this.isPlaying) return;
    this.#sound?.pause();
    this.isPlaying = false;
  }

  async resume(): Promise<void> {
    this.#sound?.play();
    this.isPlaying = this.#sound !== null;
  }

  async stop(): Promise<void> {
    this.#sound?.release();
    this.#sound = null;
    this.isPlaying = false;
  }

  seekTo = async (ms: number): Promise<void> => this.#sound?.seek(ms / 1000);

  getStatus = async (): Promise<AudioPlaybackStatus> => ({
    isLoaded: this.currentUri !== null,
    isPlaying: this.isPlaying,
    durationMillis: 0,
    positionMillis: 0,
    didJustFinish: false,
  });

  async unload(): Promise<void> {
    await this.stop();
    this.currentUri = null;
  }

  formatDuration = formatTime;

  async getFileInfo(uri: string): Promise<{ size: number } | null> {
    try {
      return { size: await recordingSize(uri) };
    } catch (error) {
      console.error('Error getting file info:', error);
      return null;
    }
  }

  /** Both systems switch between the microphone and the speaker by themselves. */
  configureForRecording = async (): Promise<void> => {};
  configureForPlayback = async (): Promise<void> => {};

  #forget() {
    clearInterval(this.#reports);
    this.#recording = null;
    this.isRecording = false;
  }
}

export const AudioService = new AudioServiceClass();
