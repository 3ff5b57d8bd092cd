import type { Ref } from 'react';
import { Text, TextInput, type TextInputInstance, View } from 'react-native';
import { useCodeBoxStyles } from './codeBoxStyles';
import { CODE_LENGTH, codeDigits } from './codeDigits';

type Props = {
  ref?: Ref<TextInputInstance>;
  label: string;
  code: string;
  onChange: (code: string) => void;
  onSubmit: () => void;
  isWrong: boolean;
  /** Nothing can be typed, yet the field keeps the focus: a phone would close its keyboard. */
  isBusy: boolean;
};

/** One field for the whole code, shown as six boxes. */
export function CodeField({ ref, label, code, onChange, onSubmit, isWrong, isBusy }: Props) {
  const styles = useCodeBoxStyles();
  return (
    <View style={styles.row}>
      {Array.from({ length: CODE_LENGTH }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
          key={index}
          aria-hidden
          style={[styles.box, index <= code.length && styles.strong, isWrong && styles.wrong]}
        >
          <Text style={styles.digit}>{code[index]}</Text>
        </View>
      ))}
      <TextInput
        ref={ref}
        autoFocus
        aria-label={label}
        aria-invalid={isWrong}
        value={code}
        // No native limit: it would cut a pasted text before its digits are picked out.
        onChangeText={(text) => isBusy || onChange(codeDigits(text))}
        onSubmitEditing={onSubmit}
        submitBehavior="submit"
        keyboardType="number-pad"
        inputMode="numeric"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        caretHidden
        contextMenuHidden
        style={styles.hiddenField}
      />
    </View>
  );
}
