import { useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../../i18n';
import { copyText } from '../../../platform/clipboard';
import type { DirectMessage, ReactionKey } from '../../../server/contracts/chat';
import type { DeletionScope } from '../../../server/contracts/chat.ts';
import { failureText } from '../../../ui/loading/failureText';
import { ChatApi } from '../../ChatApi';
import { chatWS } from '../../socket/chatWS';
import { announce } from './announcements';
import type { ConversationEvent } from './conversation';
import { PENDING_ID } from './records';

type Selected = { message: DirectMessage; shows: 'actions' | 'reactions' };

/** What a long press on a message offers: react, copy, delete. */
export function useMessageActions(contactId: number, dispatch: (event: ConversationEvent) => void) {
  const { t } = useI18n();
  const [selected, setSelected] = useState<Selected | null>(null);

  const remove = async (id: number, scope: DeletionScope) => {
    try {
      const { option, other_user_id } = await ChatApi.deleteMessage(id, scope);
      dispatch({ type: 'deleted', id });
      // The back end decides whether both lose it: the contact's own messages stay with them.
      if (option === 'both')
        announce(() => chatWS.deleteDirectMessage(other_user_id || contactId, id));
    } catch (error) {
      Alert.alert('', failureText(error, t('screens.conversation.deleteError')));
    }
  };

  const promptDelete = ({ id }: DirectMessage) =>
    Alert.alert(
      t('screens.conversation.deleteTitle'),
      t('screens.conversation.deleteQuestion'),
      [
        { text: t('screens.conversation.deleteForMe'), onPress: () => void remove(id, 'me') },
        {
          text: t('screens.conversation.deleteForAll'),
          style: 'destructive',
          onPress: () => void remove(id, 'both'),
        },
        { text: t('common.cancel'), style: 'cancel' },
      ],
      { cancelable: true },
    );

  const copy = ({ message }: DirectMessage) => {
    const text = message.trim();
    if (text) void copyText(text);
  };

  const react = async ({ id }: DirectMessage, reaction: ReactionKey) => {
    try {
      const { counts, my_reaction } = await ChatApi.reactToMessage(id, reaction);
      dispatch({ type: 'reacted', id, counts, mine: my_reaction });
      announce(() =>
        chatWS.reactDirectMessage(contactId, id, my_reaction ?? reaction, counts, my_reaction),
      );
    } catch (error) {
      console.error('Error reacting to message:', error);
    }
  };

  return {
    selected,
    open: (message: DirectMessage) => {
      if (message.id !== PENDING_ID) setSelected({ message, shows: 'actions' });
    },
    openReactions: (message: DirectMessage) => setSelected({ message, shows: 'reactions' }),
    close: () => setSelected(null),
    copy,
    promptDelete,
    react,
  };
}
