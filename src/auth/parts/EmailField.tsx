import type { ComponentProps } from 'react';
import { TextField } from '../../ui/TextField';

type Props = Omit<ComponentProps<typeof TextField>, 'icon' | 'hideLabel' | 'placeholder'>;

/** The label stands in the field, as its placeholder. */
export function EmailField(props: Props) {
  return (
    <TextField
      placeholder={props.label}
      autoComplete="email"
      textContentType="emailAddress"
      {...props}
      icon="mail-outline"
      isRound
      hideLabel
      inputMode="email"
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
    />
  );
}
