import { useState } from 'react';
import { Alert } from 'react-native';
import { ContactsApi } from '../contacts/ContactsApi';
import { useI18n } from '../i18n';

/** The code that makes its reader a contact; every opening asks for a new one. */
export function useInstantContact() {
  const { t } = useI18n();
  const [token, setToken] = useState<string | null>(null);
  const [isCreating, setCreating] = useState(false);
  const open = async () => {
    if (isCreating) return;
    setCreating(true);
    try {
      setToken((await ContactsApi.createContactQr()).token);
    } catch {
      Alert.alert(
        t('screens.profile.instantContactErrorTitle'),
        t('screens.profile.instantContactErrorText'),
      );
    }
    setCreating(false);
  };
  return { token, isCreating, open, close: () => setToken(null) };
}
