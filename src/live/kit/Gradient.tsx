import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useAurora } from './aurora';

const ENDS = {
  horizontal: { x2: '1', y2: '0' },
  vertical: { x2: '0', y2: '1' },
  diag: { x2: '1', y2: '1' },
};

type Props = {
  colors?: readonly [string, string];
  /** Of the two colours. */
  opacity?: readonly [number, number];
  direction?: keyof typeof ENDS;
};

/** Fills its parent; touches go through. */
export function AuroraGradient({ colors, opacity = [1, 1], direction = 'diag' }: Props) {
  const { accentGrad } = useAurora();
  const id = `aurora${useId().replace(/[^\w]/g, '')}`;
  const [from, to] = colors ?? accentGrad;
  return (
    <View style={styles.fill}>
      <Svg width="100%" height="100%" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" {...ENDS[direction]}>
            <Stop offset="0" stopColor={from} stopOpacity={opacity[0]} />
            <Stop offset="1" stopColor={to} stopOpacity={opacity[1]} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none', overflow: 'hidden' },
});
