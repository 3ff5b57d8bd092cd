import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '../Button';

/** Longer titles don't fit beside another button on a small phone. */
const MOST_BESIDE = 14;

/**
 * The buttons under a dialog's text, in the order in which they were given. More than two, or long
 * ones, stand below each other; then the way out, which is first in a row, comes last.
 */
export function DialogButtons({ buttons }: { buttons: readonly ButtonProps[] }) {
  const isStacked = buttons.length > 2 || buttons.some(({ title }) => title.length > MOST_BESIDE);
  const shown = isStacked && buttons.length === 2 ? [...buttons].reverse() : buttons;
  return (
    <View style={[styles.buttons, !isStacked && styles.row]}>
      {shown.map((button, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the buttons never move, and may have the same text
        <View key={place} style={!isStacked && styles.beside}>
          <Button {...button} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 8, marginTop: 20 },
  row: { flexDirection: 'row' },
  beside: { flex: 1 },
});
