import type { PropsWithChildren } from 'react';
import { Easing, type StyleProp, type ViewStyle } from 'react-native';

/** How one value changes over time: straight lines between its points. */
export type Track = {
  /** Milliseconds from the start, never falling. */
  at: number[];
  values: number[];
};

type Curve = (share: number) => number;

/** On to a value within a time; a step to the value it has already is a pause. */
export type Step = { to: number; ms: number; curve?: Curve };

/** What moves. Distances in pixels, the turn in degrees. */
export type Moves = Partial<Record<'x' | 'y' | 'scale' | 'turn' | 'opacity', Track>>;

export type MovingProps = PropsWithChildren<{
  /** Read when it is mounted; later ones change nothing. */
  moves: Moves;
  isRepeated?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/** A curve is drawn with short lines, of this length at the least and this many at the most. */
const LINE_MS = 25;
const MOST_LINES = 32;

/** Starts and ends gently. */
export const gently: Curve = Easing.inOut(Easing.ease);

/** Runs past its end and swings back, as a spring of the given friction and tension does. */
export function springing(friction: number, tension: number, ms: number): Curve {
  const stiffness = (tension - 30) * 3.62 + 194;
  const decay = ((friction - 8) * 3 + 25) / 2;
  const frequency = Math.sqrt(stiffness - decay ** 2);
  return (share) => {
    const seconds = (share * ms) / 1000;
    const swing =
      Math.cos(frequency * seconds) + (decay / frequency) * Math.sin(frequency * seconds);
    return share === 1 ? 1 : 1 - Math.exp(-decay * seconds) * swing;
  };
}

export function track(start: number, steps: Step[]): Track {
  const at = [0];
  const values = [start];
  let value = start;
  let time = 0;
  for (const { to, ms, curve } of steps) {
    const isStraight = !curve || to === value;
    const lines = isStraight ? 1 : Math.min(MOST_LINES, Math.ceil(ms / LINE_MS));
    for (let line = 1; line <= lines; line++) {
      const share = line / lines;
      at.push(time + ms * share);
      values.push(value + (to - value) * (curve ? curve(share) : share));
    }
    value = to;
    time += ms;
  }
  return { at, values };
}

/** A track that follows another one. */
export const follow = ({ at, values }: Track, change: (value: number) => number): Track => ({
  at,
  values: values.map(change),
});

export const lengthOf = (moves: Moves): number =>
  Math.max(0, ...Object.values(moves).map(({ at }) => at.at(-1) ?? 0));

/**
 * What is left for people who asked for less motion: everything stands where it is half way, and
 * only comes and goes. What repeats itself stands as it began.
 */
export function held(moves: Moves, isRepeated: boolean): Moves {
  const length = lengthOf(moves);
  const still = Object.entries(moves).map(([what, track]) => {
    if (what === 'opacity' && !isRepeated) return [what, track];
    const value = valueAt(track, isRepeated ? 0 : length / 2);
    return [what, { at: [0, length], values: [value, value] }];
  });
  return Object.fromEntries(still);
}

/** Before its first point and after its last one a track stands still. */
export function valueAt({ at, values }: Track, time: number): number {
  const next = at.findIndex((point) => point > time);
  if (next === -1) return values.at(-1) ?? 0;
  const [from = 0, to = 0] = [at[next - 1], at[next]];
  const [start = 0, end = 0] = [values[next - 1], values[next]];
  return start + ((end - start) * (time - from)) / (to - from);
}
