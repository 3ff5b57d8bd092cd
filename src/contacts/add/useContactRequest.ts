import { useEffect, useRef, useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../i18n';
import type { CircleId, FoundUser } from '../../server/contracts/contacts';
import { createPresses } from '../../server/presses';
import { ContactsApi } from '../ContactsApi';
import { requestRefusal } from '../requestRefusal';

const SHOWN_FOR_MS = 2000;

/** Sends contact requests; `wait` is what the overlay says meanwhile and just after. */
export function useContactRequest(reload: () => Promise<void>) {
  const { t } = useI18n();
  const [wait, setWait] = useState<{ message: string } | null>(null);
  const [asPress] = useState(createPresses);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const send = async ({ id_utilisateur }: FoundUser, circle: CircleId) => {
    if (wait) return;
    setWait({ message: '' });
    try {
      await asPress(`${id_utilisateur} ${circle}`, (key) =>
        ContactsApi.sendContactRequest(id_utilisateur, circle, key),
      );
    } catch (error) {
      setWait(null);
      const { text, isKnown } = requestRefusal(t, error);
      Alert.alert('', text);
      // What it speaks of may be newer than the list.
      return isKnown && reload();
    }
    setWait({ message: t('screens.contacts.requestSent') });
    timer.current = setTimeout(() => setWait(null), SHOWN_FOR_MS);
    await reload();
  };
  return { wait, send };
}
