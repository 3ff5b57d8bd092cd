import { PixelRatio, StyleSheet, Text, type TextStyle } from 'react-native';

type Props = {
  text: string;
  /** The shown text's own, with its `lineHeight`. */
  style: TextStyle & { lineHeight: number };
  onCount: (lines: number) => void;
};

/**
 * Counts the lines that a text would take at its full length, beside a copy that is cut off. Take it
 * away once it has answered. (Browsers report no lines, phones only those that they show.)
 */
export function LineCount({ text, style, onCount }: Props) {
  return (
    <Text
      aria-hidden
      selectable={false}
      style={[style, styles.hidden]}
      onLayout={({ nativeEvent }) =>
        onCount(
          Math.round(nativeEvent.layout.height / (style.lineHeight * PixelRatio.getFontScale())),
        )
      }
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', top: 0, right: 0, left: 0, opacity: 0, pointerEvents: 'none' },
});
