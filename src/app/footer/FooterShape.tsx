import { memo, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { buildPath, buildTopBorderPath, FOOTER_GEOMETRY as G, glide } from './geometry';

type Props = {
  width: number;
  /** Where the notch is to be; it glides there. */
  targetX: number;
  isCenterActive: boolean;
  fill: string;
  stroke: string;
  strokeHi: string;
};

/** The panel behind the footer's buttons. During a glide nothing but these three paths redraws. */
export const FooterShape = memo(function FooterShape({
  width,
  targetX,
  isCenterActive,
  fill,
  stroke,
  strokeHi,
}: Props) {
  const [x, setX] = useState(targetX);

  // A layout effect asks for the next frame before this one is shown; a plain one may miss it.
  useLayoutEffect(() => {
    if (x === targetX) return;
    const frame = requestAnimationFrame(() => setX(glide(x, targetX)));
    return () => cancelAnimationFrame(frame);
  }, [x, targetX]);

  const edge = buildTopBorderPath(width, x, isCenterActive);
  return (
    <View style={styles.shape}>
      <Svg width={width} height={G.height} viewBox={`0 0 ${width} ${G.height}`}>
        <Path d={buildPath(width, x, isCenterActive)} fill={fill} />
        <Path d={edge} fill="none" stroke={stroke} strokeWidth={G.topBorderWidth} />
        <Path
          d={edge}
          fill="none"
          stroke={strokeHi}
          strokeWidth={G.topBorderHighlightWidth}
          strokeLinecap="round"
        />
      </Svg>
    </View>
  );
});

const styles = StyleSheet.create({
  shape: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
});
