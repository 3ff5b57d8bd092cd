import { useState } from 'react';
import { Easing, StyleSheet, Text, View } from 'react-native';
import { EMOJI_FONT } from '../../../ui/icons/emojiFont';
import { Moving } from '../../../ui/motion/Moving';
import { follow, gently, type Moves, type Step, springing, track } from '../../../ui/motion/track';

const easingOut = Easing.out(Easing.cubic);

/** From nothing over the middle and back to nothing. */
const arch = (height: number) => (value: number) => height * (1 - Math.abs(2 * value - 1));

const repeated = (cycle: Step[], times: number) =>
  track(0, Array.from({ length: times }, () => cycle).flat());

const RINGS = [0, 1, 2, 3];

function ring(place: number, cycles: number): Moves {
  const wave = repeated(
    [
      { to: 0, ms: 0 },
      { to: 0, ms: place * 180 },
      { to: 1, ms: 1400, curve: easingOut },
    ],
    cycles,
  );
  return { scale: follow(wave, (value) => 0.3 + 2.1 * value), opacity: follow(wave, arch(0.9)) };
}

function burst(cycles: number): Moves {
  const pulse = repeated(
    [
      { to: 1, ms: 700, curve: easingOut },
      { to: 0, ms: 700, curve: gently },
    ],
    cycles,
  );
  return {
    opacity: follow(pulse, arch(0.85)),
    scale: follow(pulse, (value) => 0.6 + 0.9 * value),
    turn: follow(pulse, (value) => 18 * value),
  };
}

function appearance(durationMs: number): Moves {
  const holdMs = Math.max(400, durationMs - 900);
  // The hold counts from the moment the spring rests.
  const springMs = 800;
  return {
    opacity: track(0, [
      { to: 1, ms: 250, curve: gently },
      { to: 1, ms: springMs - 250 + holdMs },
      { to: 0, ms: 300, curve: gently },
    ]),
    scale: track(0, [
      { to: 1, ms: springMs, curve: springing(5, 80, springMs) },
      { to: 1, ms: holdMs },
      { to: 1.25, ms: 300, curve: gently },
    ]),
  };
}

/** A large emoji that springs up among rings and rays. */
export function NudgeRadiate({ emoji, durationMs }: { emoji: string; durationMs: number }) {
  const [moves] = useState(() => {
    const cycles = Math.max(2, Math.floor(durationMs / 1400));
    return {
      burst: burst(cycles),
      rings: RINGS.map((place) => ring(place, cycles)),
      emoji: appearance(durationMs),
    };
  });
  return (
    <View style={styles.centre}>
      <Moving moves={moves.burst} style={styles.burst}>
        {RAYS.map((rotate) => (
          <View
            key={rotate}
            style={[styles.ray, { transform: [{ rotate }, { translateY: -70 }] }]}
          />
        ))}
      </Moving>
      {RINGS.map((place) => (
        <Moving key={place} moves={moves.rings[place] ?? {}} style={styles.ring} />
      ))}
      <Moving moves={moves.emoji}>
        <Text style={styles.emoji}>{emoji}</Text>
      </Moving>
    </View>
  );
}

const RAYS = Array.from({ length: 12 }, (_, ray) => `${30 * ray}deg`);

const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  burst: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  ray: {
    position: 'absolute',
    width: 5,
    height: 70,
    borderRadius: 3,
    backgroundColor: 'rgba(255, 225, 120, 0.9)',
  },
  ring: {
    position: 'absolute',
    width: 150,
    height: 150,
    borderRadius: 75,
    borderWidth: 4,
    borderColor: 'rgba(255, 215, 0, 0.95)',
  },
  emoji: { ...EMOJI_FONT, fontSize: 120, lineHeight: 150 },
});
