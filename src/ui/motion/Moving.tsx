import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { wantsLessMotion } from '../../platform/lessMotion';
import { held, lengthOf, type Moves, type MovingProps, type Track } from './track';

/**
 * A view that moves by itself from the moment it is mounted. The phone's animation driver, or the
 * browser's, draws each frame; no code of the app runs in between.
 */
export function Moving({ moves, isRepeated = false, style, children }: MovingProps) {
  const [{ clock, run, moved }] = useState(() =>
    start(wantsLessMotion() ? held(moves, isRepeated) : moves, isRepeated),
  );
  useEffect(() => {
    run.start();
    return () => {
      run.stop();
      clock.stopAnimation();
    };
  }, [run, clock]);
  return <Animated.View style={[style, moved]}>{children}</Animated.View>;
}

function start(moves: Moves, isRepeated: boolean) {
  const clock = new Animated.Value(0);
  const ms = lengthOf(moves);
  const once = Animated.timing(clock, {
    toValue: ms,
    duration: ms,
    easing: Easing.linear,
    useNativeDriver: true,
  });
  const on = ({ at, values }: Track) =>
    clock.interpolate({ inputRange: at, outputRange: values, extrapolate: 'clamp' });
  const turned = ({ at, values }: Track) =>
    clock.interpolate({
      inputRange: at,
      // Very small numbers would be written in a form that the driver can't read.
      outputRange: values.map((value) => `${value.toFixed(2)}deg`),
      extrapolate: 'clamp',
    });
  const { x, y, turn, scale, opacity } = moves;
  const moved = {
    ...(opacity && { opacity: on(opacity) }),
    transform: [
      ...(x ? [{ translateX: on(x) }] : []),
      ...(y ? [{ translateY: on(y) }] : []),
      ...(turn ? [{ rotate: turned(turn) }] : []),
      ...(scale ? [{ scale: on(scale) }] : []),
    ],
  };
  return { clock, run: isRepeated ? Animated.loop(once) : once, moved };
}
