import { useEffect, useRef, useState } from 'react';
import { Alert } from 'react-native';
import { type TextKey, useI18n } from '../../i18n';
import type { CircleId, FoundUser } from '../../server/contracts/contacts';
import { createPresses } from '../../server/presses';
import { failureText } from '../../ui/loading/failureText';
import { ContactsApi } from '../ContactsApi';

const SHOWN_FOR_MS = 2000;

/** The server tells these refusals apart in its text alone. The first that fits counts. */
const REFUSALS: readonly [said: RegExp, text: TextKey][] = [
  [/già inviata|already sent/, 'screens.contacts.requestAlreadySent'],
  [/già ricevuta|already received/, 'screens.contacts.requestReceived'],
  [/già presente|already/, 'screens.contacts.errors.alreadyContact'],
];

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
      const said = failureText(error, t('screens.contacts.errors.requestFailed'));
      const known = REFUSALS.find(([pattern]) => pattern.test(said))?.[1];
      Alert.alert('', known ? t(known) : said);
      // What it speaks of may be newer than the list.
      return known && reload();
    }
    setWait({ message: t('screens.contacts.requestSent') });
    timer.current = setTimeout(() => setWait(null), SHOWN_FOR_MS);
    await reload();
  };
  return { wait, send };
}
