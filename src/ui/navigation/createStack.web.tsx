import type { ParamListBase } from '@react-navigation/native';
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
  useTheme,
} from '@react-navigation/native';
import type {
  createNativeStackNavigator,
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigationProp,
} from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { wantsLessMotion } from '../../platform/lessMotion';
import { TapShield } from '../layers/TapShield';

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  NativeStackNavigationOptions,
  NativeStackNavigationEventMap,
  NativeStackNavigationProp<ParamListBase>
>;

const SLIDE_MS = 220;

/**
 * The library's own stack brings headers, buttons and animations that no screen here shows; they
 * made a fifth of the script before the sign-in form.
 */
function BrowserStack(props: Props) {
  const { colors } = useTheme();
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);

  const top = state.routes[state.index]?.key;
  const below = state.routes[state.index - 1]?.key;
  const [settled, setSettled] = useState(top);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(top), SLIDE_MS);
    return () => clearTimeout(timer);
  }, [top]);
  // Only what was opened from the page in view slides in over it.
  const isSliding = below !== undefined && settled === below && !wantsLessMotion();
  const isModal = top && descriptors[top]?.options.presentation === 'modal';

  return render(
    <View style={styles.stack}>
      {state.routes.map(({ key }) => (
        <View
          key={key}
          style={[
            StyleSheet.absoluteFill,
            { backgroundColor: colors.background },
            key !== top && !(isSliding && key === below) && styles.covered,
            key === top && isSliding && (isModal ? styles.rising : styles.sliding),
          ]}
        >
          {descriptors[key]?.render()}
        </View>
      ))}
      <TapShield key={top} />
    </View>,
  );
}

/** Drawn by the browser itself; the phone's types know nothing of it. */
const from = (transform: string) =>
  ({
    animationKeyframes: { from: { transform }, to: { transform: 'none' } },
    animationDuration: `${SLIDE_MS}ms`,
    animationTimingFunction: 'cubic-bezier(0.2, 0.7, 0.2, 1)',
  }) as ViewStyle;

const styles = StyleSheet.create({
  stack: { flex: 1, overflow: 'hidden' },
  covered: { display: 'none' },
  sliding: from('translateX(100%)'),
  rising: from('translateY(100%)'),
});

export const createStack = createNavigatorFactory(
  BrowserStack,
) as unknown as typeof createNativeStackNavigator;
