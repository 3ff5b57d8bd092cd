import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { Animated, Easing, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { wantsLessMotion } from '../platform/lessMotion';

export const HEADER_HEIGHT = 160;
export const FOOTER_HEIGHT = 110;

/** Smaller moves are jitter. */
const DEAD_BAND = 10;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Slides header and footer away while a list is read downwards, and back on the way up. */
export function createScrollVisibility() {
  const visibility = new Animated.Value(1);
  let isVisible = true;
  let isAnimating = false;
  let isShowWanted = false;
  let reference = 0;

  const animate = (toShown: boolean) => {
    if (isAnimating) {
      // Dropped, this would leave a tab without its bar until the next scroll.
      if (toShown) isShowWanted = true;
      return;
    }
    isAnimating = true;
    isShowWanted = false;
    Animated.timing(visibility, {
      toValue: toShown ? 1 : 0,
      duration: wantsLessMotion() ? 0 : 250,
      easing: Easing.inOut(Easing.ease),
      // The header's height is a layout property, which the native driver can't animate.
      useNativeDriver: false,
    }).start(() => {
      isAnimating = false;
      isVisible = toShown;
      if (isShowWanted && !isVisible) animate(true);
    });
  };

  return {
    visibility,
    headerAnimatedStyle: {
      maxHeight: visibility.interpolate({ inputRange: [0, 1], outputRange: [0, HEADER_HEIGHT] }),
      opacity: visibility,
    },
    footerAnimatedStyle: {
      transform: [
        {
          translateY: visibility.interpolate({
            inputRange: [0, 1],
            outputRange: [FOOTER_HEIGHT, 0],
          }),
        },
      ],
    },
    get isVisible() {
      return isVisible;
    },
    handleScroll: (event: ScrollEvent) => {
      const { y } = event.nativeEvent.contentOffset;
      const delta = y - reference;
      if (Math.abs(delta) < DEAD_BAND) return;
      reference = y;
      const toShown = y <= 0 || delta < 0;
      // While hiding, `isVisible` is still true, yet the way up must bring the bars back.
      if (toShown !== isVisible || (toShown && isAnimating)) animate(toShown);
    },
    forceShow: () => animate(true),
  };
}

export type ScrollVisibilityValue = ReturnType<typeof createScrollVisibility>;

export const ScrollVisibilityContext = createContext<ScrollVisibilityValue | null>(null);

export function ScrollVisibilityProvider({ children }: PropsWithChildren) {
  const [value] = useState(createScrollVisibility);
  return <ScrollVisibilityContext value={value}>{children}</ScrollVisibilityContext>;
}

export function useScrollVisibility(): ScrollVisibilityValue {
  const value = useContext(ScrollVisibilityContext);
  if (!value) throw new Error('useScrollVisibility must be used within a ScrollVisibilityProvider');
  return value;
}
