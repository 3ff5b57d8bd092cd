import { StyleSheet, Text } from 'react-native';
import { CENT_DECIMALS, parseAmount } from '../format/money';
import { TextField, type TextFieldProps } from '../TextField';
import { makeStyles, type Theme } from '../theme';

type Props = Omit<
  TextFieldProps,
  'onChange' | 'onChangeText' | 'keyboardType' | 'value' | 'end'
> & {
  /** As it was typed: keep it in the screen's state, so that nothing jumps under the fingers. */
  value: string;
  /** `units` are whole smallest units; null while the text isn't wholly one decimal number. */
  onChange: (text: string, units: number | null) => void;
  decimals?: number;
  /** "€", "VYC" */
  unit?: string;
};

/** An amount of money or coins. A comma and a point mean the same in every language. */
export function AmountField({ value, onChange, decimals = CENT_DECIMALS, unit, ...field }: Props) {
  const styles = useAmountFieldStyles();
  return (
    <TextField
      {...field}
      value={value}
      onChangeText={(text) => onChange(text, parseAmount(text, decimals))}
      keyboardType="decimal-pad"
      autoCorrect={false}
      end={unit && <Text style={styles.unit}>{unit}</Text>}
    />
  );
}

const createAmountFieldStyles = ({ colors, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    unit: {
      color: colors.textSecondary,
      fontSize: fontSize.base,
      fontWeight: fontWeight.semibold,
    },
  });

const useAmountFieldStyles = makeStyles(createAmountFieldStyles);
