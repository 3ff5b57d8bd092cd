import { useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../i18n';
import type { ContactRecord, ContactRequest } from '../server/contracts/contacts';
import { createPresses } from '../server/presses';
import { failureText } from '../ui/loading/failureText';
import type { RequestAnswer } from './AnswerButtons';
import { ContactsApi } from './ContactsApi';

/** Answers requests, and blocks and removes contacts; `reload` shows what became of it. */
export function useContactActions(reload: () => Promise<void>) {
  const { t } = useI18n();
  const [answering, setAnswering] = useState<number | null>(null);
  const [isEnding, setEnding] = useState(false);
  const [asPress] = useState(createPresses);

  const tellFailure = (error: unknown) =>
    Alert.alert('', failureText(error, t('screens.contacts.errors.requestFailed')));

  const answer = async (given: RequestAnswer, { id_utilisateur: id }: ContactRequest) => {
    if (answering !== null) return;
    setAnswering(id);
    try {
      await asPress(`${given} ${id}`, (key) =>
        given === 'accept'
          ? ContactsApi.acceptContactRequest(id, key)
          : ContactsApi.rejectContactRequest(id, key),
      );
      await reload();
    } catch (error) {
      tellFailure(error);
    }
    setAnswering(null);
  };

  const end = async (request: () => Promise<void>, doneText: string) => {
    if (isEnding) return;
    setEnding(true);
    try {
      await request();
      Alert.alert('', doneText);
      await reload();
    } catch (error) {
      tellFailure(error);
    }
    setEnding(false);
  };

  const confirm = (title: string, question: string, onYes: () => void) =>
    Alert.alert(title, question, [
      { text: t('screens.contacts.actions.no'), style: 'cancel' },
      { text: t('screens.contacts.actions.yes'), style: 'destructive', onPress: onYes },
    ]);

  const block = ({ id_utilisateur: id, pseudo_utilisateur: name }: ContactRecord) =>
    confirm(
      t('screens.contacts.actions.blockTitle'),
      t('screens.contacts.actions.blockConfirm', { name }),
      () =>
        void end(() => ContactsApi.blockUser(id), t('screens.contacts.actions.blocked', { name })),
    );

  const remove = ({ id_utilisateur: id, pseudo_utilisateur: name }: ContactRecord) =>
    confirm(
      t('screens.contacts.actions.deleteTitle'),
      t('screens.contacts.actions.deleteConfirm', { name }),
      () =>
        void end(
          () => ContactsApi.removeContact(id),
          t('screens.contacts.actions.deleted', { name }),
        ),
    );

  return { answer, answering, block, remove, isEnding };
}
