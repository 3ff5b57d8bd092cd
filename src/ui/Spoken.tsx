import { StyleSheet, View } from 'react-native';

/**
 * Words for those who listen; those who look see the same by place, colour or picture. They are the
 * name of an empty picture, so that nobody who searches or copies the page's text finds them twice.
 */
export const Spoken = ({ text }: { text: string }) => (
  <View role="img" aria-label={text} style={styles.unseen} />
);

/** Reads out what comes by itself. It stands there before there is anything to say. */
export const SpokenNews = ({ text }: { text: string }) => (
  <View role="status" aria-live="polite" style={styles.unseen}>
    {!!text && <Spoken key={text} text={text} />}
  </View>
);

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', pointerEvents: 'none' },
});
