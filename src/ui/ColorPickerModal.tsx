import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useI18n } from '../i18n';
import { type Hsv, hexToHsv, hsvToHex } from './hsv';
import { DialogButtons } from './layers/DialogButtons';
import { DialogCard } from './layers/DialogCard';
import { TextField } from './TextField';
import { makeStyles, type Theme } from './theme';

type Props = {
  visible: boolean;
  /** Pure red where it is no colour. */
  initialColor: string;
  title?: string;
  /** Hears "#rrggbb" in lower case. The caller closes the dialog. */
  onConfirm: (color: string) => void;
  onCancel: () => void;
};

const SIDE = 240;
const BAR = 26;
const RED: Hsv = { h: 0, s: 1, v: 1 };

const HUE_STOPS = ['#ff0000', '#ffff00', '#00ff00', '#00ffff', '#0000ff', '#ff00ff', '#ff0000'];

const clamp01 = (value: number) => Math.min(1, Math.max(0, value));

/** Picks one colour by hue, saturation and value, or by its digits. */
export function ColorPickerModal({ visible, initialColor, title, onConfirm, onCancel }: Props) {
  const { t } = useI18n();
  const shownTitle = title ?? t('screens.profile.qrStudio.customColor');
  return (
    <DialogCard visible={visible} onClose={onCancel} label={shownTitle} title={shownTitle}>
      {/* Mounted anew at each opening: what was picked before is forgotten. */}
      {visible && (
        <Picker
          key={initialColor}
          initialColor={initialColor}
          onConfirm={onConfirm}
          onCancel={onCancel}
        />
      )}
    </DialogCard>
  );
}

function Picker({ initialColor, onConfirm, onCancel }: Omit<Props, 'visible' | 'title'>) {
  const styles = useColorPickerStyles();
  const { t } = useI18n();
  const [hsv, setHsv] = useState(() => hexToHsv(initialColor) ?? RED);
  const [text, setText] = useState(() => hsvToHex(hsv));
  // A drag may come twice before the screen is drawn again.
  const latest = useRef(hsv);
  const color = hsvToHex(hsv);

  const pick = (change: Partial<Hsv>) => {
    latest.current = { ...latest.current, ...change };
    setHsv(latest.current);
    setText(hsvToHex(latest.current));
  };
  const onHexChange = (typed: string) => {
    setText(typed);
    const parsed = hexToHsv(typed);
    if (!parsed) return;
    latest.current = parsed;
    setHsv(parsed);
  };

  const touches = (read: (x: number, y: number) => Partial<Hsv>) => {
    const follow = ({ nativeEvent }: GestureResponderEvent) =>
      pick(read(nativeEvent.locationX, nativeEvent.locationY));
    return {
      onStartShouldSetResponder: () => true,
      onMoveShouldSetResponder: () => true,
      onResponderTerminationRequest: () => false,
      onResponderGrant: follow,
      onResponderMove: follow,
    };
  };
  const ink = hsv.v > 0.55 ? '#000' : '#fff';

  return (
    <View style={styles.all}>
      <View
        style={styles.square}
        {...touches((x, y) => ({ s: clamp01(x / SIDE), v: clamp01(1 - y / SIDE) }))}
      >
        <View style={styles.drawing}>
          <Svg width={SIDE} height={SIDE}>
            <Defs>
              <LinearGradient id="picker-hue" x1="0%" y1="0%" x2="100%" y2="0%">
                <Stop offset="0%" stopColor="#ffffff" stopOpacity={1} />
                <Stop
                  offset="100%"
                  stopColor={hsvToHex({ h: hsv.h, s: 1, v: 1 })}
                  stopOpacity={1}
                />
              </LinearGradient>
              <LinearGradient id="picker-value" x1="0%" y1="0%" x2="0%" y2="100%">
                <Stop offset="0%" stopColor="#000000" stopOpacity={0} />
                <Stop offset="100%" stopColor="#000000" stopOpacity={1} />
              </LinearGradient>
            </Defs>
            <Rect width={SIDE} height={SIDE} fill="url(#picker-hue)" />
            <Rect width={SIDE} height={SIDE} fill="url(#picker-value)" />
          </Svg>
          <View
            style={[
              styles.ring,
              { left: hsv.s * SIDE - 9, top: (1 - hsv.v) * SIDE - 9, borderColor: ink },
            ]}
          />
        </View>
      </View>
      <View style={styles.bar} {...touches((x) => ({ h: clamp01(x / SIDE) * 360 }))}>
        <View style={styles.drawing}>
          <Svg width={SIDE} height={BAR}>
            <Defs>
              <LinearGradient id="picker-hues" x1="0%" y1="0%" x2="100%" y2="0%">
                {HUE_STOPS.map((stop, index) => (
                  <Stop
                    // biome-ignore lint/suspicious/noArrayIndexKey: red stands at both ends
                    key={index}
                    offset={`${(index / 6) * 100}%`}
                    stopColor={stop}
                    stopOpacity={1}
                  />
                ))}
              </LinearGradient>
            </Defs>
            <Rect width={SIDE} height={BAR} rx={6} fill="url(#picker-hues)" />
          </Svg>
          <View style={[styles.mark, { left: (hsv.h / 360) * SIDE - 4 }]} />
        </View>
      </View>
      <View style={styles.row}>
        <View style={[styles.swatch, { backgroundColor: color }]} />
        <View style={styles.field}>
          <TextField
            label="#RRGGBB"
            hideLabel
            placeholder="#RRGGBB"
            value={text}
            onChangeText={onHexChange}
            maxLength={7}
            autoCapitalize="none"
            autoCorrect={false}
          />
        </View>
      </View>
      <View style={styles.buttons}>
        <DialogButtons
          buttons={[
            { title: t('common.buttons.cancel'), kind: 'quiet', onPress: onCancel },
            { title: t('common.buttons.confirm'), onPress: () => onConfirm(color) },
          ]}
        />
      </View>
    </View>
  );
}

const createColorPickerStyles = ({ colors, spacing }: Theme) =>
  StyleSheet.create({
    all: { alignItems: 'center', gap: 14 },
    square: { width: SIDE, height: SIDE, borderRadius: 10, overflow: 'hidden', cursor: 'pointer' },
    // Touches are measured from the box itself.
    drawing: { pointerEvents: 'none' },
    ring: { position: 'absolute', width: 18, height: 18, borderRadius: 9, borderWidth: 2 },
    bar: { width: SIDE, height: BAR, cursor: 'pointer' },
    mark: {
      position: 'absolute',
      top: -2,
      width: 8,
      height: 30,
      borderRadius: 4,
      borderWidth: 2,
      borderColor: '#fff',
      boxShadow: '0 0 3px rgba(0, 0, 0, 0.6)',
    },
    row: { width: SIDE, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    swatch: {
      width: 40,
      height: 40,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: colors.borderLight,
    },
    field: { flex: 1 },
    buttons: { alignSelf: 'stretch' },
  });

const useColorPickerStyles = makeStyles(createColorPickerStyles);
