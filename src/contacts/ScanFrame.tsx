import { StyleSheet, Text, View } from 'react-native';

const SIZE = 260;
/** Wide enough to darken any screen around the frame. */
const SHADE = 2000;

/** Darkens the camera's picture around a frame; codes outside of it are read too. */
export function ScanFrame({ hint }: { hint: string }) {
  return (
    <View style={styles.layer}>
      <View style={styles.shade} />
      <View style={styles.frame} />
      <Text style={styles.hint}>{hint}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  // A border, because the hole in the middle has round corners.
  shade: {
    position: 'absolute',
    width: SIZE + 2 * SHADE,
    height: SIZE + 2 * SHADE,
    borderWidth: SHADE,
    borderRadius: SHADE + 24,
    borderColor: 'rgba(0, 0, 0, 0.55)',
  },
  frame: {
    width: SIZE,
    height: SIZE,
    borderRadius: 24,
    borderWidth: 2,
    borderColor: 'rgba(255, 255, 255, 0.8)',
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
  hint: {
    position: 'absolute',
    top: '50%',
    marginTop: -170,
    paddingHorizontal: 24,
    color: '#fff',
    fontSize: 14,
    textAlign: 'center',
  },
});
