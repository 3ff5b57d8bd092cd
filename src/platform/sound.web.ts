import type { Sound, SoundOptions } from './facilities';

export function openSound(uri: string, options: SoundOptions = {}): Sound {
  const { volume = 1, loop = false, onProgress, onEnd } = options;
  const audio = new Audio(uri);
  audio.volume = volume;
  audio.loop = loop;

  const listeners = new AbortController();
  const on = (events: string[], callback: () => void) => {
    for (const event of events)
      audio.addEventListener(event, callback, { signal: listeners.signal });
  };
  on(['playing', 'pause', 'ended', 'seeked', 'timeupdate', 'durationchange'], () =>
    onProgress?.({
      isPlaying: !audio.paused && !audio.ended,
      position: audio.currentTime,
      // A recording made in a browser has no length before it was played.
      duration: Number.isFinite(audio.duration) ? audio.duration : 0,
    }),
  );
  on(['ended'], () => onEnd?.());
  on(['error'], () => onEnd?.(new Error(audio.error?.message || 'The sound cannot be played')));

  return {
    play: () => {
      audio.play().catch((error: Error) => {
        // Before the first touch browsers refuse every sound; a pause in between is no failure,
        // and a sound that can't be loaded says so by its own event.
        if (error.name === 'NotAllowedError') onEnd?.(error);
      });
    },
    pause: () => audio.pause(),
    seek: (position) => {
      audio.currentTime = position;
    },
    setVolume: (next) => {
      audio.volume = next;
    },
    release: () => {
      listeners.abort();
      audio.pause();
      audio.removeAttribute('src');
      audio.load();
    },
  };
}
