import { useEffect, useRef, useState } from 'react';
import type { Sound } from '../../../platform/facilities';
import { getAbsoluteMediaUrl } from '../../../platform/mediaAddress';
import { openSound } from '../../../platform/sound';

/** Plays one sound at a time, to choose from. */
export function useSoundPreview() {
  const [playingKey, setPlayingKey] = useState<string | null>(null);
  const current = useRef<Sound>(null);

  const stopPreview = () => {
    current.current?.release();
    current.current = null;
    setPlayingKey(null);
  };

  const playPreview = (key: string, url: string) => {
    stopPreview();
    const address = getAbsoluteMediaUrl(url);
    if (!address) return;
    const sound = openSound(address, {
      onEnd: () => {
        if (current.current === sound) stopPreview();
      },
    });
    current.current = sound;
    setPlayingKey(key);
    sound.play();
  };

  useEffect(() => () => current.current?.release(), []);
  return { playingKey, playPreview, stopPreview };
}

export type SoundPreview = ReturnType<typeof useSoundPreview>;
