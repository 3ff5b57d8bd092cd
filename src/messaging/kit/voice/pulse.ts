import { gently, track } from '../../../ui/motion/track';

/** How the sign of an open microphone beats. */
export const PULSE = {
  scale: track(1, [
    { to: 1.3, ms: 500, curve: gently },
    { to: 1, ms: 500, curve: gently },
  ]),
};
