import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { makeStyles, type Theme } from '../../ui/theme';
import { formatVyc } from './coinAmount';

type Props = {
  amount: number | string | undefined;
  sign?: '+' | '-' | '';
  /** Up to the second decimal, the part that counts. */
  style: StyleProp<TextStyle>;
  /** The last six decimals. */
  fineStyle: StyleProp<TextStyle>;
  codeStyle?: StyleProp<TextStyle>;
};

/** All eight decimals of an amount, with the weight on what people look for. */
export function CoinAmount({ amount, sign = '', style, fineStyle, codeStyle }: Props) {
  const styles = useCoinAmountStyles();
  const text = formatVyc(amount);
  return (
    <Text style={[styles.digits, style]}>
      {`${sign}${text.slice(0, -6)}`}
      <Text style={fineStyle}>{text.slice(-6)}</Text>
      <Text style={codeStyle}> VYC</Text>
    </Text>
  );
}

const createCoinAmountStyles = ({ colors }: Theme) =>
  StyleSheet.create({ digits: { color: colors.text, fontVariant: ['tabular-nums'] } });

const useCoinAmountStyles = makeStyles(createCoinAmountStyles);
