import { useEffectEvent, useState } from 'react';
import { Animated, PanResponder, useWindowDimensions } from 'react-native';
import { isBrowser } from '../../../platform/device';

/** How much of the screen's width a swipe has to cross. */
const FAR_ENOUGH = 0.25;
/** A touch on a dot or an arrow becomes a swipe from here on. */
const SIDEWAYS = 10;

/** Drags the content sideways, and on to the neighbouring zone when it was dragged far enough. */
export function useZoneSwipe(zone: number, lastZone: number, onZone: (zone: number) => void) {
  const { width } = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(0));

  const spring = (toValue: number, onEnd?: () => void) =>
    Animated.spring(offset, { toValue, useNativeDriver: !isBrowser }).start(onEnd);

  const settle = useEffectEvent((travel: number) => {
    const step = travel > 0 ? -1 : 1;
    const next = zone + step;
    if (Math.abs(travel) <= width * FAR_ENOUGH || next < 0 || next > lastZone) return spring(0);
    spring(-step * width, () => {
      onZone(next);
      offset.setValue(0);
    });
  });

  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponderCapture: (_event, { dx }) => Math.abs(dx) > SIDEWAYS,
      onPanResponderMove: (_event, { dx }) => offset.setValue(dx),
      onPanResponderRelease: (_event, { dx }) => settle(dx),
      onPanResponderTerminate: () => settle(0),
    }),
  );
  return { offset, handlers: responder.panHandlers };
}
