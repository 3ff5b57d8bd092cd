import { Easing } from 'react-native';
import {
  follow,
  gently,
  lengthOf,
  type Moves,
  type Step,
  springing,
  track,
} from '../../../ui/motion/track';
import { numberIn, type TrollEffectParams, textIn } from './effectParams';

/** Everything that a troll effect will do, worked out before it starts. */
export type Scene = {
  /** How long it plays until it fades, in ms. */
  ms: number;
  /** Pauses and vibrations in turn. */
  vibration?: number[];
  /** Moves all that is drawn. */
  shaken?: Moves;
  confetti?: Particle[];
  /** "Happy Birthday" above the confetti. */
  greeting?: Moves;
  /** A large emoji that stands in the middle. */
  sign?: string;
  /** A large emoji that sends out rings and rays. */
  nudge?: string;
  picture?: { place: 'bottom' | 'right' | 'centre'; moves: Moves };
};

/** One falling emoji: its times in ms, where it falls in percent of the width. */
export type Particle = {
  emoji: string;
  delay: number;
  fallDuration: number;
  startXvw: number;
  size: number;
};

/** How wide the app is. */
type Stage = { width: number };

export const CONFETTI_EMOJI_SETS: Record<string, string[]> = {
  default: ['🎉', '✨', '💥', '💫', '🌟', '🎊', '🎈'],
  heart: ['❤️', '💖', '💘', '💕', '💞', '🌹', '💟'],
  valentine: ['❤️', '💖', '💘', '💕', '💞', '🌹', '💟'],
  pumpkin: ['🎃', '🧡', '🕸️', '🕷️', '👻'],
  halloween: ['🎃', '👻', '🦇', '🕷️', '💀', '🕸️'],
  birthday: ['🎂', '🎈', '🎁', '🎉', '🕯️', '🍰', '🎊'],
  anniversaire: ['🎂', '🎈', '🎁', '🎉', '🕯️', '🍰', '🎊'],
};

const NUDGE_EMOJI: Record<string, string> = {
  clairon: '🎺',
  applaudissements: '👏',
  coq: '🐓',
  clochette: '🔔',
  cri: '😱',
};

/** Parts of a sound's name that tell what it is. */
const NUDGE_SOUNDS: [kind: string, parts: RegExp][] = [
  ['clairon', /clairon|bugle/],
  ['applaudissements', /applaud|applause|clap/],
  ['coq', /coq|rooster|cocorico/],
  ['clochette', /clochette|bell|ding/],
];

/** The kind of a nudge; a parameter that names an unknown one counts. */
export const resolveNudgeKind = (params: TrollEffectParams, audio = ''): string =>
  textIn(params, 'nudge', 'variant') ||
  (NUDGE_SOUNDS.find(([, parts]) => parts.test(audio.toLowerCase()))?.[0] ?? 'cri');

const between = (from: number, to: number) => from + Math.random() * (to - from);

const still = (value: number, ms: number): Step => ({ to: value, ms });

function shake(params: TrollEffectParams): Scene {
  const intensity = textIn(params, 'intensity');
  const isHigh = intensity === 'high';
  const reach = isHigh ? 18 : intensity === 'low' ? 6 : 12;
  const ms = numberIn(params, 'duration_ms', 1000);
  const through = (shares: number[]) =>
    track(
      0,
      shares.map((share) => ({ to: share * reach, ms: ms / shares.length })),
    );
  return {
    ms,
    sign: '📳',
    vibration: isHigh ? [0, 90, 40, 90, 40, 90] : [0, 130, 70, 130, 70, 130],
    shaken: {
      x: through([1, -1, 1, -1, 1, 0, -1, 0, 0.5, 0]),
      y: through([-1, 1, -1, 1, 0, 1, 0, -1, -0.5, 0]),
    },
  };
}

const particle = (emojis: string[], latestMs: number): Particle => ({
  emoji: emojis[Math.floor(Math.random() * emojis.length)] ?? '',
  delay: between(0, latestMs),
  fallDuration: between(1500, 4000),
  startXvw: between(0, 100),
  size: between(18, 40),
});

/** Appears, then grows as if on a spring. */
function greeting(): Moves {
  const appearing = { to: 1, ms: 400, curve: gently };
  const growth = track(0, [still(0, 400), { to: 1, ms: 900, curve: springing(5, 40, 900) }]);
  return { opacity: track(0, [appearing]), scale: follow(growth, (value) => 0.6 + 0.4 * value) };
}

function confetti(kind: string, params: TrollEffectParams): Scene {
  const shape = textIn(params, 'shape', 'emoji');
  const emojis = CONFETTI_EMOJI_SETS[shape] ?? CONFETTI_EMOJI_SETS.default ?? [];
  const ms = Math.min(numberIn(params, 'duration_ms', 30_000), 12_000);
  const count = Math.min(180, Math.max(80, numberIn(params, 'count', 200)));
  const latestMs = Math.max(1500, Math.floor(0.6 * ms));
  const scene: Scene = {
    ms: ms + 600,
    confetti: Array.from({ length: count }, () => particle(emojis, latestMs)),
  };
  if (shape !== 'birthday' && shape !== 'anniversaire') return scene;
  const { opacity, scale } = greeting();
  const picture: Scene['picture'] = { place: 'centre', moves: { opacity } };
  return { ...scene, greeting: { opacity, scale }, ...(kind !== 'confetti' && { picture }) };
}

function nudge(params: TrollEffectParams, audio?: string): Scene {
  return {
    ms: numberIn(params, 'duration_ms', 2600),
    vibration: [0, 90, 80, 90],
    nudge: NUDGE_EMOJI[resolveNudgeKind(params, audio)] ?? '🔊',
  };
}

function walk(params: TrollEffectParams, { width }: Stage): Scene {
  const ms = Math.max(1600, numberIn(params, 'duration_ms', 5200));
  const isFromLeft = textIn(params, 'direction') === 'ltr';
  const [from, to] = isFromLeft ? [-0.3 * width, 1.3 * width] : [1.3 * width, -0.3 * width];
  const bob: Step[] = [
    { to: -8, ms: 300, curve: gently },
    { to: 0, ms: 300, curve: gently },
  ];
  const moves = {
    x: track(from, [{ to, ms }]),
    y: track(0, Array.from({ length: Math.ceil(ms / 600) }, () => bob).flat()),
  };
  return { ms: lengthOf(moves), picture: { place: 'bottom', moves } };
}

function peek(params: TrollEffectParams, { width }: Stage): Scene {
  const enterMs = Math.max(200, numberIn(params, 'enter_ms', 420));
  const holdMs = Math.max(500, numberIn(params, 'hold_ms', 1200));
  const exitMs = Math.max(200, numberIn(params, 'exit_ms', 420));
  const away = 0.35 * width;
  const moves = {
    x: track(away, [
      { to: 0, ms: enterMs, curve: Easing.out(Easing.cubic) },
      still(0, holdMs),
      { to: away, ms: exitMs, curve: Easing.cubic },
    ]),
    turn: track(0, [
      still(0, enterMs),
      { to: -12, ms: 0.35 * holdMs, curve: gently },
      still(-12, 0.3 * holdMs),
      { to: 0, ms: 0.35 * holdMs, curve: gently },
    ]),
  };
  return { ms: lengthOf(moves), picture: { place: 'right', moves } };
}

function show(params: TrollEffectParams, { width }: Stage): Scene {
  const ms = Math.max(2200, numberIn(params, 'visual_duration_ms', 4200));
  const away = 0.2 * width;
  const moves = {
    x: track(-away, [
      { to: 0, ms: 0.28 * ms, curve: Easing.out(Easing.cubic) },
      still(0, 0.44 * ms),
      { to: away, ms: 0.28 * ms, curve: Easing.cubic },
    ]),
    opacity: track(0, [
      { to: 1, ms: 0.18 * ms, curve: gently },
      still(1, 0.54 * ms),
      { to: 0, ms: 0.2 * ms, curve: gently },
    ]),
  };
  return { ms, picture: { place: 'centre', moves } };
}

type Troll = { effect: string; params: TrollEffectParams; audio?: string; hasPicture: boolean };

/** An effect of unknown kind without a picture shows its title alone. */
export function composeScene({ effect, params, audio, hasPicture }: Troll, stage: Stage): Scene {
  const kind = effect.toLowerCase();
  if (kind === 'shake') return shake(params);
  if (kind.includes('confetti') || kind === 'halloween') return confetti(kind, params);
  if (kind === 'nudge_voice') return nudge(params, audio);
  if (kind === 'sprite_walk_bottom') return walk(params, stage);
  if (kind === 'sprite_peek_wink') return peek(params, stage);
  if (kind === 'visual_overlay' || hasPicture) return show(params, stage);
  return { ms: 2000 };
}
