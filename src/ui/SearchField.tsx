import type { ComponentProps } from 'react';
import { useI18n } from '../i18n';
import { TextField } from './TextField';

type Props = Omit<
  ComponentProps<typeof TextField>,
  'label' | 'hideLabel' | 'icon' | 'action' | 'value' | 'onChangeText'
> & { placeholder: string; value: string; onChangeText: (text: string) => void };

/** A field that filters or searches as one types, with a button that empties it. */
export function SearchField({ placeholder, value, onChangeText, ...input }: Props) {
  const { t } = useI18n();
  return (
    <TextField
      {...input}
      label={placeholder}
      hideLabel
      placeholder={placeholder}
      icon="search"
      value={value}
      onChangeText={onChangeText}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="search"
      action={
        value
          ? {
              icon: 'close-circle',
              label: t('common.labels.clearText'),
              onPress: () => onChangeText(''),
            }
          : undefined
      }
    />
  );
}
