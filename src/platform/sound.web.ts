import type { Sound, SoundOptions } from './facilities';

const UPDATE_MS = 100;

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
  const report = () =>
    onProgress?.({
      isPlaying: !audio.paused && !audio.ended,
      position: audio.currentTime,
      // Some browsers record without writing the length; it is known once the end was played.
      duration: Number.isFinite(audio.duration) ? audio.duration : 0,
    });
  // The browser's own updates come four times a second: too few for a bar that moves.
  let updates: ReturnType<typeof setInterval> | undefined;
  on(['playing'], () => {
    clearInterval(updates);
    if (onProgress) updates = setInterval(report, UPDATE_MS);
  });
  on(['pause', 'ended'], () => clearInterval(updates));
  on(['playing', 'pause', 'ended', 'seeked', 'durationchange'], report);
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
      clearInterval(updates);
      audio.pause();
      audio.removeAttribute('src');
      audio.load();
    },
  };
}
