import { type ComponentProps, useState } from 'react';
import { useI18n } from '../../i18n';
import type { TextField } from '../../ui/TextField';
import { NamedField } from './NamedField';

type Props = Omit<
  ComponentProps<typeof TextField>,
  'secureTextEntry' | 'action' | 'autoComplete' | 'textContentType'
> & {
  /** Which one a password manager offers: the known password, or one that it makes up. */
  kind: 'current' | 'new';
};

export function PasswordField({ kind, icon = 'lock-closed-outline', ...field }: Props) {
  const { t } = useI18n();
  const [isShown, setShown] = useState(false);
  return (
    <NamedField
      {...field}
      icon={icon}
      secureTextEntry={!isShown}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete={kind === 'new' ? 'new-password' : 'current-password'}
      textContentType={kind === 'new' ? 'newPassword' : 'password'}
      action={{
        icon: isShown ? 'eye-off-outline' : 'eye-outline',
        label: t(isShown ? 'common.labels.hidePassword' : 'common.labels.showPassword'),
        onPress: () => setShown(!isShown),
      }}
    />
  );
}
