import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { isBrowser } from '../../platform/device';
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
  { box: 200, color: '#ff0000', offset: 0, turnMs: 1000, turns: ['0deg', '360deg'] },
  { box: 200, color: '#00ff00', offset: -0.33, turnMs: 500, turns: ['360deg', '0deg'] },
  { box: 216, color: '#ffd700', offset: -0.66, turnMs: 2500, turns: ['0deg', '360deg'] },
] as const;

function Ring({ box, color, offset, turnMs, turns }: (typeof RINGS)[number]) {
  const [rotation] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(rotation, {
        toValue: 1,
        duration: turnMs,
        easing: Easing.linear,
        useNativeDriver: !isBrowser,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [rotation, turnMs]);
  const { radius, circumference, dash } = ringGeom(box);
  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: [...turns] });
  return (
    <Animated.View style={[styles.ring, { transform: [{ rotate }] }]}>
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
    </Animated.View>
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
    <Layer visible={visible} onClose={stay}>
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
