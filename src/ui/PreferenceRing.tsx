import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg';

type Props = {
  /** Names the gradient; rings that show at the same time each need their own. */
  id: string;
  size: number;
  strokeWidth: number;
  /** From the upper left to the lower right. */
  colors: readonly string[];
};

const WITHOUT_COLORS = '#334155';

/** A ring in somebody's preference colours, drawn over the box that holds their photo. */
export function PreferenceRing({ id, size, strokeWidth, colors }: Props) {
  const [first = WITHOUT_COLORS, ...others] = colors;
  const stops = [first, ...(others.length ? others : [first])];
  return (
    <View style={styles.ring}>
      <Svg width={size} height={size}>
        <Defs>
          <LinearGradient id={id} x1="0%" y1="0%" x2="100%" y2="100%">
            {stops.map((color, index) => (
              <Stop
                // biome-ignore lint/suspicious/noArrayIndexKey: the same colour may come twice
                key={index}
                offset={`${(index / (stops.length - 1)) * 100}%`}
                stopColor={color}
                stopOpacity={1}
              />
            ))}
          </LinearGradient>
        </Defs>
        <Circle
          cx={size / 2}
          cy={size / 2}
          r={(size - strokeWidth) / 2}
          stroke={`url(#${id})`}
          strokeWidth={strokeWidth}
          fill="none"
        />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
