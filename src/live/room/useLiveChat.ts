import { useReducer, useRef, useState } from 'react';
import { Alert } from 'react-native';
import type { TextKey } from '../../built/catalogues/keys';
import { useI18n } from '../../i18n';
import { newKey } from '../../platform/newKey';
import { ApiError } from '../../server/client';
import type { ChatLine } from '../../server/contracts/live.ts';
import { usePoller } from '../../ui/loading/usePoller';
import { LiveChatApi } from '../LiveChatApi';
import { addOwn, type Chat, countLike, type History, hear, NO_CHAT } from './chat';

const POLL_MS = 2000;

type Event = { heard: History } | { own: ChatLine } | { likes: number };

const reduce = (chat: Chat, event: Event): Chat =>
  'heard' in event
    ? hear(chat, event.heard)
    : 'own' in event
      ? addOwn(chat, event.own)
      : countLike(chat, event.likes);

const REFUSALS: Record<string, [title: TextKey, text: TextKey]> = {
  suspended: ['vayLive.chat.suspendedTitle', 'vayLive.chat.suspendedMsg'],
  banned: ['vayLive.chat.bannedTitle', 'vayLive.chat.bannedMsg'],
};

/** The chat of one live; its part is mounted anew for another one. */
export function useLiveChat(room: string) {
  const { t } = useI18n();
  const [chat, send] = useReducer(reduce, NO_CHAT);
  const [text, setText] = useState('');
  const isSending = useRef(false);
  const press = useRef({ text: '', key: '' });

  const load = async (isCurrent = () => true) => {
    const heard = await LiveChatApi.fetchHistory(room, chat.lines.at(-1)?.messageId);
    if (isCurrent()) send({ heard });
  };
  usePoller(load, POLL_MS);

  /** The same words pressed again after a lost answer are the same press. */
  const keyFor = (sent: string) => {
    if (press.current.text !== sent) press.current = { text: sent, key: newKey() };
    return press.current.key;
  };

  const write = async () => {
    const sent = text.trim();
    if (!sent || isSending.current) return;
    isSending.current = true;
    setText('');
    try {
      const own = await LiveChatApi.sendMessage(room, sent, keyFor(sent));
      press.current = { text: '', key: '' };
      if (own) send({ own });
    } catch (error) {
      // In front of what was typed since.
      setText((typed) => (typed ? `${sent} ${typed}` : sent));
      const refusal = REFUSALS[(error instanceof ApiError && error.code) || ''];
      if (refusal) Alert.alert(t(refusal[0]), t(refusal[1]));
      else Alert.alert(t('common.status.error'), t('common.errors.noConnection'));
    }
    isSending.current = false;
  };

  const like = async () => {
    const likes = await LiveChatApi.like(room).catch(() => 0);
    send({ likes });
  };

  return { chat, text, setText, write, like, reload: load };
}
