import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { drawModules, type QrDrawing } from './qrDrawing';

type Props = {
  text: string;
  label: string;
  size?: number;
  color?: string;
  background?: string;
};

/** A text as a QR code. Whoever shows it leaves an empty margin round it, or readers miss it. */
export function QrCode({
  text,
  label,
  size = 220,
  color = '#000000',
  background = '#ffffff',
}: Props) {
  const [drawing, setDrawing] = useState<QrDrawing>();
  useEffect(() => {
    let isCurrent = true;
    import('toqr').then(
      ({ toQR }) => isCurrent && setDrawing(drawModules(toQR(text))),
      (error: unknown) => console.error('Error drawing a QR code:', error),
    );
    return () => {
      isCurrent = false;
    };
  }, [text]);
  return (
    <View
      style={[styles.frame, { width: size, height: size, backgroundColor: background }]}
      role="img"
      aria-label={label}
    >
      {drawing ? (
        <Svg width={size} height={size} viewBox={`0 0 ${drawing.modules} ${drawing.modules}`}>
          <Path d={drawing.path} fill={color} />
        </Svg>
      ) : (
        <ActivityIndicator color={color} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { alignItems: 'center', justifyContent: 'center' } });
