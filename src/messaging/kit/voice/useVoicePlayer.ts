import { useEffect, useState } from 'react';
import type { Sound, SoundProgress } from '../../../platform/facilities';
import { openSound } from '../../../platform/sound';

export type VoicePlayer = SoundProgress & {
  state: 'loading' | 'ready' | 'failed';
  toggle: () => void;
  /** Seconds. */
  seek: (position: number) => void;
};

/** Loads a recording at once, so that its length shows before it is played. */
export function useVoicePlayer(address: string | null): VoicePlayer {
  const [sound, setSound] = useState<Sound | null>(null);
  const [progress, setProgress] = useState<SoundProgress | 'failed' | null>(null);

  useEffect(() => {
    if (!address) return;
    const opened = openSound(address, {
      onProgress: setProgress,
      onEnd: (error) =>
        setProgress((last) =>
          error || !last || last === 'failed'
            ? 'failed'
            : { ...last, isPlaying: false, position: 0 },
        ),
    });
    setSound(opened);
    return opened.release;
  }, [address]);

  const still = { isPlaying: false, position: 0, duration: 0, toggle: () => {}, seek: () => {} };
  if (!address || progress === 'failed') return { ...still, state: 'failed' };
  if (!sound || !progress) return { ...still, state: 'loading' };
  return {
    ...progress,
    state: 'ready',
    toggle: progress.isPlaying ? sound.pause : sound.play,
    seek: (position) => {
      sound.seek(position);
      setProgress({ ...progress, position });
    },
  };
}
