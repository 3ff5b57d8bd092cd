import { StyleSheet, Text, type TextProps, View } from 'react-native';

/** The ending, and what often tells two names apart just before it: a date, a number. */
const KEPT = 9;

type Props = { name: string; style?: TextProps['style'] };

/** A file's name on one line; where room is short its middle goes, never its ending. */
export function FileName({ name, style }: Props) {
  const cut = Math.max(0, name.length - KEPT);
  return (
    <View style={styles.line}>
      <Text style={[style, styles.start]} numberOfLines={1}>
        {name.slice(0, cut)}
      </Text>
      <Text style={[style, styles.end]} numberOfLines={1}>
        {name.slice(cut)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexShrink: 1, minWidth: 0, flexDirection: 'row' },
  start: { flexShrink: 1, flexGrow: 0, flexBasis: 'auto' },
  end: { flexShrink: 0, flexGrow: 0, flexBasis: 'auto' },
});
