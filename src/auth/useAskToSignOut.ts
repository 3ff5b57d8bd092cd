import { Alert } from 'react-native';
import { useI18n } from '../i18n';
import { useAuth } from './AuthProvider';

/** Signs out after a yes: everything kept on the device goes with it. */
export function useAskToSignOut() {
  const { t } = useI18n();
  const { signOut } = useAuth();
  return () =>
    Alert.alert(t('screens.profile.menu.logout'), t('screens.profile.logoutConfirm'), [
      { text: t('common.buttons.cancel'), style: 'cancel' },
      { text: t('screens.profile.menu.logout'), style: 'destructive', onPress: signOut },
    ]);
}
