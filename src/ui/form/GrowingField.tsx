import { StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { makeStyles, type Theme, useTheme } from '../theme';

type Props = Omit<TextInputProps, 'style' | 'multiline' | 'placeholderTextColor'> & {
  placeholder: string;
  /** Its height with one line. */
  minHeight?: number;
  /** From here on it scrolls. */
  maxHeight?: number;
};

/** Browsers keep a text area at its rows unless they are told; phones grow it by themselves. */
const BY_CONTENT = { fieldSizing: 'content' } as TextStyle;

/** A round field for a few words that grows with them, beside the button that sends them. */
export function GrowingField({ placeholder, minHeight = 48, maxHeight = 100, ...input }: Props) {
  const styles = useGrowingFieldStyles();
  const { theme } = useTheme();
  return (
    <TextInput
      {...input}
      multiline
      rows={1}
      placeholder={placeholder}
      placeholderTextColor={theme.colors.textSecondary}
      aria-label={placeholder}
      style={[
        styles.field,
        BY_CONTENT,
        {
          minHeight,
          maxHeight,
          borderRadius: minHeight / 2,
          paddingVertical: (minHeight - LINE) / 2 - 1,
        },
      ]}
    />
  );
}

const LINE = 22;

const createGrowingFieldStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    field: {
      flex: 1,
      minWidth: 0,
      paddingHorizontal: spacing.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgInput,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: LINE,
      textAlignVertical: 'center',
    },
  });

const useGrowingFieldStyles = makeStyles(createGrowingFieldStyles);
