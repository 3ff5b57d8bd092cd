import type { ComponentProps } from 'react';
import type { TextField } from '../../ui/TextField';
import { NamedField } from './NamedField';

type Props = Omit<ComponentProps<typeof TextField>, 'icon' | 'hideLabel' | 'placeholder'>;

export function EmailField(props: Props) {
  return (
    <NamedField
      autoComplete="email"
      textContentType="emailAddress"
      {...props}
      icon="mail-outline"
      inputMode="email"
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
    />
  );
}
