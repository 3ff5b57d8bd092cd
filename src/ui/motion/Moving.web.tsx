import { type ComponentRef, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { wantsLessMotion } from '../../platform/lessMotion';
import { held, lengthOf, type Moves, type MovingProps, valueAt } from './track';

/** The library's own animations draw a component anew for every frame here. */
export function Moving({ moves, isRepeated = false, style, children }: MovingProps) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const [{ frames, duration }] = useState(() =>
    prepare(wantsLessMotion() ? held(moves, isRepeated) : moves),
  );
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const run = element.animate(frames, {
      duration,
      fill: 'both',
      iterations: isRepeated ? Number.POSITIVE_INFINITY : 1,
    });
    return () => run.cancel();
  }, [frames, duration, isRepeated]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}

function prepare(moves: Moves) {
  const { x, y, turn, scale, opacity } = moves;
  const duration = lengthOf(moves);
  const times = [...new Set(Object.values(moves).flatMap(({ at }) => at))].sort((a, b) => a - b);
  const frames = times.map((time): Keyframe => {
    const now = (track: Moves['x'], otherwise = 0) => (track ? valueAt(track, time) : otherwise);
    return {
      offset: time / duration,
      transform: `translate(${now(x)}px, ${now(y)}px) rotate(${now(turn)}deg) scale(${now(scale, 1)})`,
      ...(opacity && { opacity: now(opacity) }),
    };
  });
  return { frames, duration };
}
