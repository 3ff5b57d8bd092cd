import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

type Props = {
  /** What a screen reader calls it. */
  label: string;
  value: number;
  maximumValue: number;
  onSlidingComplete: (value: number) => void;
  minimumTrackColor: string;
  maximumTrackColor: string;
  thumbColor: string;
  disabled?: boolean;
};

/** How far something has played; a tap moves it there, arrow keys by five seconds. */
export function SimpleSlider({
  label,
  value,
  maximumValue,
  onSlidingComplete,
  minimumTrackColor,
  maximumTrackColor,
  thumbColor,
  disabled = false,
}: Props) {
  const [width, setWidth] = useState(0);
  const share = maximumValue > 0 ? Math.min(1, value / maximumValue) : 0;
  const percent = `${share * 100}%` as const;
  const seek = ({ nativeEvent }: GestureResponderEvent) => {
    if (!width) return;
    const tapped = Math.min(1, Math.max(0, nativeEvent.locationX / width));
    onSlidingComplete(tapped * maximumValue);
  };
  const moveBy = (ms: number) =>
    disabled || onSlidingComplete(Math.min(maximumValue, Math.max(0, value + ms)));
  return (
    // A pressable doesn't say where it was touched in the browser.
    <View
      onStartShouldSetResponder={() => !disabled}
      onResponderRelease={seek}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      hitSlop={{ top: 12, bottom: 12 }}
      role="slider"
      tabIndex={disabled ? -1 : 0}
      onKeyDown={({ nativeEvent: { key } }) => {
        if (key === 'ArrowRight') moveBy(KEY_MS);
        if (key === 'ArrowLeft') moveBy(-KEY_MS);
      }}
      // Screen readers on phones swipe up and down on it.
      accessibilityActions={ACTIONS}
      onAccessibilityAction={({ nativeEvent: { actionName } }) =>
        moveBy(actionName === 'increment' ? KEY_MS : -KEY_MS)
      }
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={Math.round(maximumValue / 1000)}
      aria-valuenow={Math.round(value / 1000)}
      style={styles.bar}
    >
      {/* Taps are measured from the bar, so nothing inside may take them. */}
      <View style={[styles.track, { backgroundColor: maximumTrackColor }]}>
        <View style={[styles.played, { width: percent, backgroundColor: minimumTrackColor }]} />
      </View>
      <View style={[styles.thumb, { left: percent, backgroundColor: thumbColor }]} />
    </View>
  );
}

/** How far one press of a key moves. */
const KEY_MS = 5000;
const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

const styles = StyleSheet.create({
  bar: { height: 20, justifyContent: 'center', paddingHorizontal: 6 },
  track: { height: 4, borderRadius: 2, overflow: 'hidden', pointerEvents: 'none' },
  played: { height: 4 },
  thumb: {
    position: 'absolute',
    top: 4,
    width: 12,
    height: 12,
    marginLeft: -6,
    borderRadius: 6,
    pointerEvents: 'none',
  },
});
