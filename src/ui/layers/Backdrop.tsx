import { Pressable, StyleSheet } from 'react-native';

/**
 * Everything beside a sheet or a card: a touch there closes it. Whoever can't point has the layer's
 * own button, Escape or the back gesture for that.
 */
export function Backdrop({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      style={StyleSheet.absoluteFill}
      onPress={onPress}
      accessible={false}
      aria-hidden
      tabIndex={-1}
    />
  );
}
