import { type RefObject, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Image, Path, Rect } from 'react-native-svg';
import { drawModules, type QrDrawing } from '../../ui/qrDrawing';
import { type LogoSize, layoutQr, QR_SIZE } from './layout';

/** Where a part of the code may be covered by a logo, it has to say everything twice. */
const HIGHEST_LEVEL = 2;

export type Design = {
  color: string;
  background: string;
  /** A `data:` address: the browser leaves any other picture out of the saved code. */
  logo: string | null;
  logoSize: LogoSize;
};

type Props = { text: string; label: string; design: Design; svg: RefObject<Svg | null> };

/** The code as it is saved, its margin included. */
export function StudioCode({ text, label, design, svg }: Props) {
  const [drawing, setDrawing] = useState<QrDrawing>();
  useEffect(() => {
    let isCurrent = true;
    import('toqr').then(
      ({ toQR }) => isCurrent && setDrawing(drawModules(toQR(text, HIGHEST_LEVEL))),
      (error: unknown) => console.error('Error drawing a QR code:', error),
    );
    return () => {
      isCurrent = false;
    };
  }, [text]);
  const place = drawing && layoutQr(drawing, design.logoSize);
  return (
    <View style={styles.frame} role="img" aria-label={label}>
      {drawing && place && (
        <Svg ref={svg} width={QR_SIZE} height={QR_SIZE} viewBox={`0 0 ${QR_SIZE} ${QR_SIZE}`}>
          <Rect width={QR_SIZE} height={QR_SIZE} fill={design.background} />
          <Path
            d={drawing.path}
            fill={design.color}
            transform={`translate(${place.margin} ${place.margin}) scale(${place.scale})`}
          />
          {design.logo && (
            <>
              <Rect
                x={place.plate.x}
                y={place.plate.y}
                width={place.plate.side}
                height={place.plate.side}
                fill={design.background}
              />
              <Image
                x={place.logo.x}
                y={place.logo.y}
                width={place.logo.side}
                height={place.logo.side}
                preserveAspectRatio="xMidYMid slice"
                href={{ uri: design.logo }}
              />
            </>
          )}
        </Svg>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { width: QR_SIZE, height: QR_SIZE } });
