import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useI18n } from '../../i18n';
import type { TalkRoutes } from '../../ui/navigation/routes';
import { TrollEffects, TrollPicker } from '../kit';
import { Thread } from '../thread/Thread';
import { ConversationHeader } from './ConversationHeader';
import { directSource } from './directSource';
import { useContact } from './useContact';
import { useTrolls } from './useTrolls';

export function ConversationScreen() {
  const { params } = useRoute<RouteProp<TalkRoutes, 'Conversation'>>();
  // Nothing of one conversation may show up in the next one, late answers included.
  return <Conversation key={params.contactId} {...params} />;
}

function Conversation(params: TalkRoutes['Conversation']) {
  const { t } = useI18n();
  const contact = useContact(params);
  const latest = useRef(contact);
  useEffect(() => {
    latest.current = contact;
  }, [contact]);
  const [source] = useState(() => directSource(contact.id, () => latest.current));
  const trolls = useTrolls(contact);
  const [isTrolling, setTrolling] = useState(false);
  const { playing } = trolls;

  return (
    <>
      <Thread
        source={source}
        emptyText={t('screens.conversation.emptyDesc')}
        header={<ConversationHeader contact={contact} />}
        onOpenTrolls={() => setTrolling(true)}
      />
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
    </>
  );
}
