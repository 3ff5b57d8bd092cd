import { MEDIA_BASE } from '../../platform/config';
import { onSessionEnd } from '../../platform/session';
import { openSound } from '../../platform/sound';
import type { ChatSettings } from '../../server/contracts/chat';
import { ChatApi } from '../ChatApi';
import { DEFAULT_CHAT_SETTINGS, isSwitchOn } from '../chatSettings';

type HeldSettings = Partial<ChatSettings> | null;

/**
 * The short sounds of sent and received messages. The settings stay from screen to screen; whoever
 * reads or saves newer ones hands them over, so that a switch takes effect at once.
 */
export class MessageSoundServiceClass {
  #settings: HeldSettings = null;
  #isLoaded = false;

  /** Fetches the settings unless there are some. A failure is left to the next call. */
  async load(force = false) {
    if (this.#isLoaded && !force) return;
    try {
      this.setSettings(await ChatApi.getChatSettings());
    } catch {
      // The sounds play with what is held.
    }
  }

  setSettings(settings: HeldSettings | undefined) {
    this.#settings = settings ?? null;
    this.#isLoaded = true;
  }

  forget() {
    this.#settings = null;
    this.#isLoaded = false;
  }

  getSettings(): HeldSettings {
    return this.#settings;
  }

  /** Plays a file of the media server once. Sounds may play over each other. */
  playFile(folder: string, file: string | undefined, volume = 0.85) {
    if (!file) {
      console.warn('[Sound] playFile: nessun file', folder);
      return;
    }
    const address = `${MEDIA_BASE}/audio/${folder}/${file}`;
    console.warn('[Sound] play →', address);
    const sound = openSound(address, {
      volume,
      onEnd: (error) => {
        if (error) console.warn('[Sound] load FALLITO', address, error.message);
        sound.release();
      },
    });
    sound.play();
  }

  playReceived() {
    this.#playChosen('sound_received', 'playReceived');
  }

  playSent() {
    this.#playChosen('sound_sent', 'playSent');
  }

  preview(folder: string, file: string) {
    this.playFile(folder, file, 0.9);
  }

  #playChosen(sound: 'sound_received' | 'sound_sent', caller: string) {
    if (isSwitchOn(this.#settings?.option_notification_sound))
      this.playFile('message', this.#settings?.[sound] || DEFAULT_CHAT_SETTINGS[sound]);
    else console.warn(`[Sound] ${caller}: disattivato (option_notification_sound=0)`);
  }
}

export const MessageSoundService = new MessageSoundServiceClass();

// Whoever signs in next on this phone has chosen for themselves.
onSessionEnd(() => MessageSoundService.forget());
