import { StyleSheet } from 'react-native';
import { makeStyles, type Theme } from '../../ui/theme';

/** The six boxes look the same wherever a code is typed. */
const createCodeBoxStyles = ({
  assets,
  colors,
  spacing,
  borderRadius,
  fontSize,
  fontWeight,
}: Theme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
    box: {
      flex: 1,
      maxWidth: 48,
      height: 54,
      minWidth: 0,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: borderRadius.lg,
      borderWidth: 1.5,
      borderColor: assets.colors.authDivider,
      backgroundColor: colors.bgInput,
    },
    strong: { borderColor: assets.colors.authBorder },
    wrong: { borderColor: colors.error, backgroundColor: colors.errorAlpha(0.1) },
    digit: {
      color: assets.colors.authText,
      fontSize: fontSize.xxl,
      fontWeight: fontWeight.bold,
      textAlign: 'center',
    },
    input: { padding: 0, outlineWidth: 0 },
    /** Takes the touches and the text while the boxes below show the digits. */
    hiddenField: {
      ...StyleSheet.absoluteFill,
      opacity: 0,
      // Phone browsers zoom in on fields with smaller letters.
      fontSize: 16,
      outlineWidth: 0,
    },
  });

export const useCodeBoxStyles = makeStyles(createCodeBoxStyles);
