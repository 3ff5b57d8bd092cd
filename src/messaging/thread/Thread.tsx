import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import { View } from 'react-native';
import { useI18n } from '../../i18n';
import { pickFor } from '../../platform/picker';
import { ContentState } from '../../ui/loading/ContentState';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { ReactionPicker } from '../kit';
import { MessageActions } from './actions/MessageActions';
import { useMessageActions } from './actions/useMessageActions';
import { Composer } from './composer/Composer';
import { useHistory } from './history/useHistory';
import { MessageList } from './list/MessageList';
import { Newcomers } from './list/Newcomers';
import { CallInvitesContext, RowActionsContext } from './list/rowActions';
import { useCallInvites } from './list/useCallInvites';
import type { Outgoing, ThreadSource } from './source';
import { useThreadStyles } from './threadStyles';
import { outboxOf } from './writing/outboxes';

type Props = {
  source: ThreadSource;
  header: ReactNode;
  onOpenTrolls: () => void;
};

/** Messages, the field in which they are written, and what can be done with each. */
export function Thread({ source, header, onOpenTrolls }: Props) {
  const styles = useThreadStyles();
  const { t } = useI18n();
  const [outbox] = useState(() => outboxOf(source.name));
  useFocusEffect(useCallback(() => pickFor(source.name), [source.name]));
  const { state, dispatch, reload, older, loadOlder } = useHistory(source, outbox);
  const actions = useMessageActions(source, dispatch);
  const { selected } = actions;
  const invites = useCallInvites();
  const send = (message: Outgoing, key?: string) => void outbox.send(message, source.post, key);
  const underWay = state.waiting.flatMap(({ progress, message }) =>
    progress === null ? [] : message.kind,
  );
  const photo =
    state.messages.findLast(({ is_mine, sender_photo_url }) => !is_mine && sender_photo_url)
      ?.sender_photo_url ?? '';

  return (
    <View style={styles.container}>
      {header}
      {state.history === 'loading' && <ContentState state="loading" />}
      {state.history === 'failed' && (
        <ContentState
          state="failed"
          title={t('screens.conversation.failed')}
          icon={state.refusal === undefined ? undefined : 'alert-circle-outline'}
          text={state.refusal ?? t('common.labels.checkConnection')}
          action={{ title: t('common.labels.tryAgain'), icon: 'refresh', onPress: reload }}
        />
      )}
      {state.history === 'held' && (
        <KeyboardRoom style={styles.content}>
          <Newcomers messages={state.messages} />
          <RowActionsContext
            value={{
              contactPhoto: photo,
              openActions: actions.open,
              sendAgain: ({ message, key }) => send(message, key),
              discard: ({ key }) => outbox.change({ type: 'discarded', key }),
            }}
          >
            <CallInvitesContext value={{ endedRooms: state.endedCallRooms, ...invites }}>
              <MessageList
                messages={state.messages}
                waiting={state.waiting}
                older={older}
                onLoadOlder={loadOlder}
              />
            </CallInvitesContext>
          </RowActionsContext>
          <Composer outbox={outbox} send={send} underWay={underWay} onOpenTrolls={onOpenTrolls} />
        </KeyboardRoom>
      )}
      <MessageActions
        message={selected?.shows === 'actions' ? selected.message : null}
        onClose={actions.close}
        onReact={() => selected && actions.openReactions(selected.message)}
        onCopy={() => selected && actions.copy(selected.message)}
        onDelete={source.remove && (() => selected && actions.promptDelete(selected.message))}
      />
      <ReactionPicker
        visible={selected?.shows === 'reactions'}
        currentReaction={selected?.message.my_reaction}
        onSelect={(reaction) => selected && void actions.react(selected.message, reaction)}
        onClose={actions.close}
      />
    </View>
  );
}
