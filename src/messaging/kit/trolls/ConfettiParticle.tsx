import { useState } from 'react';
import { Dimensions, Easing, StyleSheet, Text } from 'react-native';
import { EMOJI_FONT } from '../../../ui/icons/emojiFont';
import { Moving } from '../../../ui/motion/Moving';
import { gently, type Moves, type Step, track } from '../../../ui/motion/track';
import type { Particle } from './scene';

function fall({ delay, fallDuration }: Particle): Moves {
  const { height } = Dimensions.get('window');
  const top = -0.08 * height;
  const waiting = (value: number): Step => ({ to: value, ms: delay });
  return {
    y: track(top, [waiting(top), { to: 1.1 * height, ms: fallDuration, curve: Easing.quad }]),
    turn: track(0, [
      waiting(0),
      { to: 1080 * (Math.random() - 0.5), ms: fallDuration, curve: gently },
    ]),
    opacity: track(0, [
      waiting(0),
      { to: 1, ms: 200, curve: gently },
      { to: 1, ms: fallDuration - 200 },
      { to: 0, ms: 200, curve: gently },
    ]),
  };
}

export function ConfettiParticle(particle: Particle) {
  const { emoji, size, startXvw } = particle;
  const [moves] = useState(() => fall(particle));
  return (
    <Moving moves={moves} style={[styles.particle, { left: `${startXvw}%` }]}>
      <Text style={[EMOJI_FONT, { fontSize: size, lineHeight: size * 1.25 }]}>{emoji}</Text>
    </Moving>
  );
}

const styles = StyleSheet.create({ particle: { position: 'absolute', top: 0 } });
