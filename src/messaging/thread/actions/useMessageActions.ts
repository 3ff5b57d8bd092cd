import { useState } from 'react';
import { Alert } from 'react-native';
import { useI18n } from '../../../i18n';
import { copyText } from '../../../platform/clipboard';
import type { DeletionScope, ReactionKey } from '../../../server/contracts/chat';
import { createPresses } from '../../../server/presses';
import { failureText } from '../../../ui/loading/failureText';
import type { HistoryEvent } from '../history/history';
import type { ThreadMessage, ThreadSource } from '../source';

type Selected = { message: ThreadMessage; shows: 'actions' | 'reactions' };

/** What a long press on a message offers: react, copy, delete. */
export function useMessageActions(source: ThreadSource, dispatch: (event: HistoryEvent) => void) {
  const { t } = useI18n();
  const [selected, setSelected] = useState<Selected | null>(null);
  const [asPress] = useState(createPresses);

  const remove = async (id: number, scope: DeletionScope) => {
    try {
      await source.remove?.(id, scope);
      dispatch({ type: 'deleted', id });
    } catch (error) {
      Alert.alert('', failureText(error, t('screens.conversation.deleteError')));
    }
  };

  const promptDelete = ({ id }: ThreadMessage) =>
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

  const react = async ({ id, my_reaction: before }: ThreadMessage, reaction: ReactionKey) => {
    try {
      // The same choice after a live event has shown it is meant to take it back.
      const { counts, my_reaction } = await asPress(`${id} ${before} ${reaction}`, (key) =>
        source.react(id, reaction, key),
      );
      dispatch({ type: 'reacted', id, counts, mine: my_reaction });
    } catch (error) {
      console.error('Error reacting to message:', error);
    }
  };

  return {
    selected,
    open: (message: ThreadMessage) => setSelected({ message, shows: 'actions' }),
    openReactions: (message: ThreadMessage) => setSelected({ message, shows: 'reactions' }),
    close: () => setSelected(null),
    copy: ({ message }: ThreadMessage) => void copyText(message.trim()),
    promptDelete,
    react,
  };
}
