import { useState } from 'react';
import { Animated, Vibration } from 'react-native';
import { isBrowser } from '../../platform/device';
import { wantsLessMotion } from '../../platform/lessMotion';

/** How a row moves sideways when its digits are refused, in pixels, 50 ms each. */
const CODE = [10, -10, 10, 0];
const PIN = [15, -15, 15, -15, 0];

export function useShake(row: 'code' | 'pin') {
  const [offset] = useState(() => new Animated.Value(0));
  const shake = () => {
    if (row === 'pin' && !isBrowser) Vibration.vibrate(100);
    if (wantsLessMotion()) return;
    Animated.sequence(
      (row === 'pin' ? PIN : CODE).map((toValue) =>
        Animated.timing(offset, { toValue, duration: 50, useNativeDriver: !isBrowser }),
      ),
    ).start();
  };
  return { shake, shaken: { transform: [{ translateX: offset }] } };
}
