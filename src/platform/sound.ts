import { type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { Sound, SoundOptions } from './facilities';

const UPDATE_MS = 100;

// Android would otherwise stop another app's music for every short sound of this one.
setAudioModeAsync({ interruptionMode: 'mixWithOthers' }).catch(() => {});

export function openSound(uri: string, options: SoundOptions = {}): Sound {
  const { volume = 1, loop = false, onProgress, onEnd } = options;
  const player = createAudioPlayer({ uri }, { updateInterval: UPDATE_MS });
  player.volume = volume;
  player.loop = loop;
  let isAtEnd = false;

  const subscription = player.addListener('playbackStatusUpdate', (status) => {
    if (status.isLoaded)
      onProgress?.({
        isPlaying: status.playing && !status.didJustFinish,
        position: status.currentTime,
        duration: status.duration,
      });
    if (status.error) onEnd?.(new Error(status.error));
    else if (status.didJustFinish && !loop) {
      isAtEnd = true;
      onEnd?.();
    }
  });

  // A freed player fails whoever still calls it.
  let held: AudioPlayer | null = player;
  const seek = (position: number) => {
    isAtEnd = false;
    held?.seekTo(position).catch(() => {});
  };
  return {
    play: () => {
      // The system's player stays at the end otherwise.
      if (isAtEnd) seek(0);
      held?.play();
    },
    pause: () => held?.pause(),
    seek,
    setVolume: (next) => {
      if (held) held.volume = next;
    },
    release: () => {
      if (!held) return;
      held = null;
      subscription.remove();
      // Android's `remove` only takes it off a list: it would play on, and keep its decoder.
      player.pause();
      player.release();
    },
  };
}
