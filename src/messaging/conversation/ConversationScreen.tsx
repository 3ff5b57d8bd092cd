import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { useI18n } from '../../i18n';
import { ContentState } from '../../ui/loading/ContentState';
import type { TalkRoutes } from '../../ui/navigation/routes';
import { KeyboardRoom } from '../../ui/page/KeyboardRoom';
import { ReactionPicker, TrollEffects, TrollPicker } from '../kit';
import { BlockedDialog } from './BlockedDialog';
import { ConversationHeader } from './ConversationHeader';
import { Composer } from './composer/Composer';
import { useConversationStyles } from './conversationStyles';
import { MessageList } from './list/MessageList';
import { CallInvitesContext, RowActionsContext } from './list/rowActions';
import { MessageActions } from './MessageActions';
import { useCallInvites } from './state/useCallInvites';
import { useContact } from './state/useContact';
import { useConversation } from './state/useConversation';
import { useMessageActions } from './state/useMessageActions';
import { useSending } from './state/useSending';
import { useTrolls } from './state/useTrolls';

export function ConversationScreen() {
  const { params } = useRoute<RouteProp<TalkRoutes, 'Conversation'>>();
  // Nothing of one conversation may show up in the next one, late answers included.
  return <Conversation key={params.contactId} {...params} />;
}

function Conversation(params: TalkRoutes['Conversation']) {
  const contact = useContact(params);
  const styles = useConversationStyles();
  const { t } = useI18n();
  const { state, dispatch, reload, older, loadOlder } = useConversation(contact);
  const { send, underWay, pending, refusal, closeRefusal } = useSending(
    contact.id,
    state.messages.at(-1)?.id ?? 0,
    dispatch,
  );
  const actions = useMessageActions(contact.id, dispatch);
  const { selected } = actions;
  const invites = useCallInvites();
  const trolls = useTrolls(contact);
  const [isTrolling, setTrolling] = useState(false);
  const { playing } = trolls;

  return (
    <View style={styles.container}>
      <ConversationHeader contact={contact} />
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
          <RowActionsContext value={{ contactPhoto: contact.photo, openActions: actions.open }}>
            <CallInvitesContext value={{ endedRooms: state.endedCallRooms, ...invites }}>
              <MessageList
                messages={pending ? [...state.messages, pending] : state.messages}
                older={older}
                onLoadOlder={loadOlder}
              />
            </CallInvitesContext>
          </RowActionsContext>
          <Composer send={send} underWay={underWay} onOpenTrolls={() => setTrolling(true)} />
        </KeyboardRoom>
      )}
      <MessageActions
        visible={selected?.shows === 'actions'}
        onClose={actions.close}
        onReact={() => selected && actions.openReactions(selected.message)}
        onCopy={() => selected && actions.copy(selected.message)}
        onDelete={() => selected && actions.promptDelete(selected.message)}
      />
      <ReactionPicker
        visible={selected?.shows === 'reactions'}
        currentReaction={selected?.message.my_reaction}
        onSelect={(reaction) => selected && void actions.react(selected.message, reaction)}
        onClose={actions.close}
      />
      <BlockedDialog text={refusal} onClose={closeRefusal} />
      <TrollPicker
        visible={isTrolling}
        targetUserId={contact.id}
        targetUserName={contact.name}
        onClose={() => setTrolling(false)}
        onSent={({ effect, ...item }) =>
          trolls.play({ ...item, client_effect: effect }, t('screens.conversation.me'))
        }
      />
      {playing && (
        <TrollEffects
          key={playing.key}
          effect={playing.client_effect ?? 'shake'}
          effectParams={playing.effect_params}
          title={playing.title}
          senderName={playing.senderName}
          visual={playing.visual}
          audio={playing.audio}
          onComplete={trolls.end}
        />
      )}
    </View>
  );
}
