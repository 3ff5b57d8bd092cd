import { useEffect, useReducer } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { wantsLessMotion } from '../../platform/lessMotion';
import { Moving } from '../../ui/motion/Moving';
import { track } from '../../ui/motion/track';

const RISE_MS = 1800;
const APART_MS = 120;

const MOVES = {
  y: track(0, [{ to: -180, ms: RISE_MS }]),
  scale: track(0.5, [
    { to: 1.2, ms: RISE_MS * 0.2 },
    { to: 1, ms: RISE_MS * 0.8 },
  ]),
  opacity: track(1, [
    { to: 1, ms: RISE_MS * 0.7 },
    { to: 0, ms: RISE_MS * 0.3 },
  ]),
};

type Heart = { id: number; x: number };

type Event = { add: number } | { remove: number };

/** Each heart drifts a little to its own side. */
const reduce = (hearts: readonly Heart[], event: Event) =>
  'add' in event
    ? [...hearts, { id: event.add, x: ((event.add * 17) % 41) - 20 }]
    : hearts.filter(({ id }) => id !== event.remove);

let lastId = 0;

/** Hearts that rise beside the action column: one for each new `number`, `hearts` of them. */
export function Hearts({ hearts, number }: { hearts: number; number: number }) {
  const [rising, send] = useReducer(reduce, []);
  useEffect(() => {
    if (!number || wantsLessMotion()) return;
    const timers = Array.from({ length: hearts }, (_, place) =>
      setTimeout(() => {
        lastId += 1;
        const id = lastId;
        send({ add: id });
        setTimeout(() => send({ remove: id }), RISE_MS);
      }, place * APART_MS),
    );
    return () => timers.forEach(clearTimeout);
  }, [hearts, number]);
  return (
    <View style={styles.column}>
      {rising.map(({ id, x }) => (
        <View key={id} style={[styles.heart, { right: 20 - x }]}>
          <Moving moves={MOVES}>
            <Text aria-hidden style={styles.sign}>
              ❤️
            </Text>
          </Moving>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', right: 68, top: '50%', pointerEvents: 'none' },
  heart: { position: 'absolute', bottom: 0 },
  sign: { fontSize: 28 },
});
