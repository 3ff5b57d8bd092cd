import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Moving } from '../motion/Moving';
import { track } from '../motion/track';
import { Layer } from './Layer';

const BIRD = require('../../../assets/images/Back/colibri.png');
const STROKE = 8;
const DOTS = ['', '.', '. .', '. . .'];
const DOT_MS = 450;

/** The ring in a square box: one arc of 30 % of its circle. */
export function ringGeom(box: number) {
  const radius = (box - STROKE) / 2;
  const circumference = 2 * Math.PI * radius;
  return { radius, circumference, dash: [0.3 * circumference, circumference] };
}

const RINGS = [
  { box: 200, color: '#ff0000', offset: 0, turnMs: 1000, turn: 360 },
  { box: 200, color: '#00ff00', offset: -0.33, turnMs: 500, turn: -360 },
  { box: 216, color: '#ffd700', offset: -0.66, turnMs: 2500, turn: 360 },
] as const;

function Ring({ box, color, offset, turnMs, turn }: (typeof RINGS)[number]) {
  const { radius, circumference, dash } = ringGeom(box);
  return (
    <Moving moves={{ turn: track(0, [{ to: turn, ms: turnMs }]) }} isRepeated style={styles.ring}>
      <Svg width={box} height={box}>
        <Circle
          cx={box / 2}
          cy={box / 2}
          r={radius}
          fill="none"
          stroke={color}
          strokeWidth={STROKE}
          strokeLinecap="round"
          strokeDasharray={dash}
          strokeDashoffset={offset * circumference}
        />
      </Svg>
    </Moving>
  );
}

function Waiting({ message }: { message?: string }) {
  const [dots, setDots] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setDots((count) => (count + 1) % DOTS.length), DOT_MS);
    return () => clearInterval(timer);
  }, []);
  return (
    <View style={styles.layer} role="status" aria-busy aria-label={message}>
      <View style={styles.box}>
        <Image source={BIRD} style={styles.bird} />
        {RINGS.map((ring) => (
          <Ring key={ring.color} {...ring} />
        ))}
      </View>
      {!!message && <Text style={styles.message}>{message}</Text>}
      <View style={styles.row}>
        <Text style={styles.wait}>{'Please wait '}</Text>
        <Text style={[styles.wait, styles.dots]}>{DOTS[dots]}</Text>
      </View>
    </View>
  );
}

const stay = () => {};

/** Covers the app while the user has to wait; only its caller can hide it. */
export function VaySpinner({ visible, message }: { visible: boolean; message?: string }) {
  // The caller has no message any more while the overlay fades out.
  const [shownMessage, setShownMessage] = useState(message);
  if (visible && message !== shownMessage) setShownMessage(message);
  return (
    <Layer visible={visible} onClose={stay} label={shownMessage}>
      <Waiting message={shownMessage} />
    </Layer>
  );
}

const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  box: {
    width: 216,
    height: 216,
    marginBottom: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bird: { width: 120, height: 120 },
  ring: { position: 'absolute' },
  message: {
    color: '#fff',
    fontSize: 22,
    fontWeight: '600',
    textAlign: 'center',
    marginBottom: 8,
    paddingHorizontal: 24,
  },
  row: { flexDirection: 'row' },
  wait: { color: '#fff', fontSize: 18 },
  dots: { width: 28, textAlign: 'left' },
});
