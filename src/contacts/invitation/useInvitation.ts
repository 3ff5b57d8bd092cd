import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../i18n';
import { NoAnswerError } from '../../platform/http';
import { keyValueStore } from '../../platform/keyValueStore';
import { getPhotoUrl } from '../../platform/mediaAddress';
import { PENDING_INVITE_KEY } from '../../platform/session';
import type { CircleId } from '../../server/contracts/contacts';
import { failureText } from '../../ui/loading/failureText';
import { ContactsApi } from '../ContactsApi';
import { readInviteToken } from './inviteToken';

export type Invitation = { token: string; pseudo: string; photo: string | null };

/** Only an answer settles an invitation; without one it waits for the next time. */
const hadNoAnswer = (error: unknown) =>
  error instanceof Error && error.cause instanceof NoAnswerError;

const forgetPending = () => keyValueStore.remove(PENDING_INVITE_KEY).catch(() => {});

/**
 * An invitation from a link, a typed code, or the store, where a link opened earlier left it.
 * `reload` shows the new contact.
 */
export function useInvitation(reload: () => Promise<void>) {
  const { t } = useI18n();
  const isFocused = useIsFocused();
  const [invitation, setInvitation] = useState<Invitation | null>(null);
  const [isRedeeming, setRedeeming] = useState(false);
  /** A link arrives twice, as the route's parameter and from the store, and must ask only once. */
  const inHand = useRef<{ token: string; isValid: Promise<boolean> }>(undefined);

  const settle = async () => {
    setInvitation(null);
    await forgetPending();
    inHand.current = undefined;
  };

  const ask = async (token: string): Promise<boolean> => {
    try {
      const { self, pseudo, photo_url } = await ContactsApi.inviteInfo(token);
      if (self) {
        await settle();
        Alert.alert('', t('screens.contacts.invite.ownLink'));
      } else setInvitation({ token, pseudo: pseudo ?? '', photo: getPhotoUrl(photo_url) });
      return true;
    } catch (error) {
      if (hadNoAnswer(error)) inHand.current = undefined;
      else await settle();
      Alert.alert('', failureText(error, t('screens.contacts.invite.invalid')));
      return false;
    }
  };

  /** Answers whether the text led to an invitation. */
  const open = async (text: string): Promise<boolean> => {
    const token = readInviteToken(text);
    if (!token) {
      Alert.alert('', t('screens.contacts.invite.invalid'));
      return false;
    }
    if (inHand.current?.token !== token) inHand.current = { token, isValid: ask(token) };
    return inHand.current.isValid;
  };

  const openPending = useEffectEvent(async () => {
    const pending = await keyValueStore.get(PENDING_INVITE_KEY).catch(() => null);
    if (pending) await open(pending);
  });
  useEffect(() => {
    if (isFocused) void openPending();
  }, [isFocused]);

  const accept = async (circle: CircleId) => {
    if (!invitation || isRedeeming) return;
    setRedeeming(true);
    try {
      const { pseudo } = await ContactsApi.redeemInvite(invitation.token, circle);
      await settle();
      const name = pseudo || invitation.pseudo;
      Alert.alert('', t('screens.contacts.invite.success', { name }));
      await reload();
    } catch (error) {
      if (!hadNoAnswer(error)) await settle();
      Alert.alert('', failureText(error, t('screens.contacts.errors.requestFailed')));
    }
    setRedeeming(false);
  };

  return { invitation, isRedeeming, open, accept, dismiss: settle };
}
