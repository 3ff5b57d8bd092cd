import { Asset } from 'expo-asset';
import { isBrowser } from '../platform/device';
import type { Sound } from '../platform/facilities';
import { openSound } from '../platform/sound';

/**
 * The one ringtone, for calls that come in and for those that ring elsewhere. Whoever stops it
 * silences it for all. Browsers stay silent: a page that nobody has touched may make no sound.
 */
class RingtoneService {
  #sound?: Sound;
  #isWanted = false;

  async play() {
    if (isBrowser || this.#isWanted) return;
    this.#isWanted = true;
    const { localUri, uri } = await Asset.fromModule(
      require('../../assets/sounds/ringtone_1.mp3'),
    ).downloadAsync();
    if (!this.#isWanted || this.#sound) return;
    this.#sound = openSound(localUri ?? uri, {
      loop: true,
      onEnd: (error) => error && this.stop(),
    });
    this.#sound.play();
  }

  stop() {
    this.#isWanted = false;
    this.#sound?.release();
    this.#sound = undefined;
  }
}

export const ringtoneService = new RingtoneService();
