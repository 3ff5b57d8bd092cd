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
import { StyleSheet, View } from 'react-native';
import { TapShield } from '../layers/TapShield';

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  NativeStackNavigationOptions,
  NativeStackNavigationEventMap,
  NativeStackNavigationProp<ParamListBase>
>;

/**
 * The library's own stack brings headers, buttons and animations that no screen here shows; they
 * made a fifth of the script before the sign-in form.
 */
function BrowserStack(props: Props) {
  const { colors } = useTheme();
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);

  return render(
    <View style={styles.stack}>
      {state.routes.map((route, index) => (
        <View
          key={route.key}
          style={[
            StyleSheet.absoluteFill,
            { backgroundColor: colors.background },
            index !== state.index && styles.covered,
          ]}
        >
          {descriptors[route.key]?.render()}
        </View>
      ))}
      <TapShield key={state.routes[state.index]?.key} />
    </View>,
  );
}

const styles = StyleSheet.create({ stack: { flex: 1 }, covered: { display: 'none' } });

export const createStack = createNavigatorFactory(
  BrowserStack,
) as unknown as typeof createNativeStackNavigator;
