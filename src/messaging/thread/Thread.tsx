import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useRef, useState } from 'react';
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
import { CallInvitesContext, type DrawText, RowActionsContext } from './list/rowActions';
import { useCallInvites } from './list/useCallInvites';
import type { Outgoing, ThreadSource } from './source';
import { useThreadStyles } from './threadStyles';
import { outboxOf } from './writing/outboxes';

type Props = {
  source: ThreadSource;
  header: ReactNode;
  /** A picture behind everything. */
  backdrop?: ReactNode;
  /** The ground of the composer's bar, where a picture should show through. */
  barGround?: string | undefined;
  /** What an empty thread invites to. */
  emptyText: string;
  drawText?: DrawText;
  onOpenTrolls?: () => void;
};

/** Messages, the field in which they are written, and what can be done with each. */
export function Thread({
  source,
  header,
  backdrop,
  barGround,
  emptyText,
  drawText,
  onOpenTrolls,
}: Props) {
  const styles = useThreadStyles();
  const { t } = useI18n();
  const [outbox] = useState(() => outboxOf(source.name));
  useFocusEffect(useCallback(() => pickFor(source.name), [source.name]));
  const isAtEnd = useRef(true);
  const { state, dispatch, reload, older, loadOlder } = useHistory(source, outbox, isAtEnd);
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
      {backdrop}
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
              contactPhoto: source.hasNames ? '' : photo,
              hasReceipts: source.hasReceipts,
              hasNames: source.hasNames,
              drawText,
              // Where nothing can be taken back, there is nothing to ask before the reactions.
              openActions: source.remove ? actions.open : actions.openReactions,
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
                follows={source.follows}
                isAtEnd={isAtEnd}
                emptyText={emptyText}
              />
            </CallInvitesContext>
          </RowActionsContext>
          <Composer
            outbox={outbox}
            send={send}
            underWay={underWay}
            offers={source.offers}
            onOpenTrolls={onOpenTrolls}
            ground={barGround}
          />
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
