import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '../icons/Icon';
import { makeStyles, type Theme } from '../theme';

type Props = { text: string | null | undefined; id?: string };

/**
 * What went wrong, where it did. The empty line is there from the start: a screen reader says only
 * what changes inside something that it knows already.
 */
export function ErrorLine({ text, id }: Props) {
  const styles = useErrorLineStyles();
  return (
    <View id={id} aria-live="polite" style={!!text && styles.line}>
      {!!text && (
        <>
          <Icon name="alert-circle" size={16} style={styles.glyph} />
          <Text style={styles.text}>{text}</Text>
        </>
      )}
    </View>
  );
}

const createErrorLineStyles = ({ isDark, colors, fontSize }: Theme) =>
  StyleSheet.create({
    line: { flexDirection: 'row', gap: 6, marginTop: 6 },
    glyph: { color: colors.error, lineHeight: 18 },
    // The plain red is too weak for small text, on a red tint most of all.
    text: {
      flex: 1,
      color: isDark ? colors.errorLight : colors.errorDark,
      fontSize: fontSize.md,
      lineHeight: 18,
    },
  });

const useErrorLineStyles = makeStyles(createErrorLineStyles);
