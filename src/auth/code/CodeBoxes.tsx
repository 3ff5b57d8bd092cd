import { type Ref, useImperativeHandle, useRef } from 'react';
import { TextInput, type TextInputInstance, View } from 'react-native';
import { useI18n } from '../../i18n';
import { useCodeBoxStyles } from './codeBoxStyles';
import { typeInBox } from './codeDigits';

type Props = {
  ref?: Ref<{ focus: () => void }>;
  label: string;
  boxes: readonly string[];
  onChange: (boxes: readonly string[]) => void;
  isWrong?: boolean;
  /** Nothing can be typed, yet the boxes keep the focus: a phone would close its keyboard. */
  isBusy?: boolean;
  /** Lets Backspace in an empty box go on to the one before. */
  backspaceGoesBack?: boolean;
};

/** Six fields of one digit each; `focus` goes to the first. */
export function CodeBoxes({
  ref,
  label,
  boxes,
  onChange,
  isWrong = false,
  isBusy = false,
  backspaceGoesBack = false,
}: Props) {
  const styles = useCodeBoxStyles();
  const { t } = useI18n();
  const fields = useRef<(TextInputInstance | null)[]>([]);
  const focus = (index: number) => fields.current[index]?.focus();
  useImperativeHandle(ref, () => ({ focus: () => fields.current[0]?.focus() }), []);

  const type = (index: number, text: string) => {
    if (isBusy) return;
    const typed = typeInBox(boxes, index, text);
    if (typed.boxes === boxes) return;
    onChange(typed.boxes);
    if (typed.focus !== index) focus(typed.focus);
  };

  return (
    <View style={styles.row} role="group" aria-label={label}>
      {boxes.map((digit, index) => (
        <TextInput
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
          key={index}
          ref={(field) => {
            fields.current[index] = field;
          }}
          aria-label={t('auth.labels.codeDigit', { number: index + 1 })}
          aria-invalid={isWrong}
          value={digit}
          onChangeText={(text) => type(index, text)}
          onKeyPress={({ nativeEvent }) => {
            if (backspaceGoesBack && nativeEvent.key === 'Backspace' && !digit && index > 0)
              focus(index - 1);
          }}
          selectTextOnFocus
          keyboardType="number-pad"
          inputMode="numeric"
          autoComplete={index === 0 ? 'one-time-code' : 'off'}
          textContentType={index === 0 ? 'oneTimeCode' : 'none'}
          style={[
            styles.box,
            styles.digit,
            styles.input,
            !!digit && styles.strong,
            isWrong && styles.wrong,
          ]}
        />
      ))}
    </View>
  );
}
