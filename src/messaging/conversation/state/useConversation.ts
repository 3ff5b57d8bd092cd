import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { textNow } from '../../../i18n';
import { ApiError } from '../../../server/client';
import { usePoller } from '../../../ui/loading/usePoller';
import { ChatApi } from '../../ChatApi';
import { chatWS } from '../../socket/chatWS';
import type { ChatEvents, Id } from '../../socket/frames';
import { isReceiptOf, isSameId } from '../../socket/readFrame';
import { MessageSoundService } from '../../sounds/MessageSoundService';
import { conversationReducer, NEW_CONVERSATION, PAGE } from './conversation';
import { oneAtATime } from './oneAtATime';
import { type Contact, receivedMessage } from './records';

const RECEIPTS_EVERY = 8000;

/** The page before the oldest message that is held. */
export type OlderPage = 'none' | 'there' | 'loading' | 'failed';

/** What the back end said in place of a history; nothing when it didn't answer. */
function refusalIn(error: unknown) {
  if (!(error instanceof ApiError) || error.cause) return undefined;
  return error.code === 'not_found' ? textNow('common.labels.personGone') : error.message;
}

type Handlers = { [Name in keyof ChatEvents]?: (frame: ChatEvents[Name]) => void };

/**
 * One conversation, kept up to date: its history while the screen comes into view, live frames
 * while it is in view, and the contact's receipts as long as it is open.
 */
export function useConversation(contact: Contact) {
  const contactId = contact.id;
  const [state, dispatch] = useReducer(conversationReducer, NEW_CONVERSATION);
  const isFocused = useIsFocused();

  const [markRead] = useState(() =>
    // A failure is made up for by the next message, or the next visit.
    oneAtATime(() => ChatApi.markMessagesRead(contactId).catch(() => {})),
  );
  const keepsOlder = useRef(false);
  const [load] = useState(() =>
    oneAtATime(async () => {
      dispatch({ type: 'asked' });
      try {
        const page = await ChatApi.getMessages(contactId, PAGE);
        dispatch({ type: 'loaded', page, keepsOlder: keepsOlder.current });
        keepsOlder.current = true;
        await ChatApi.markMessagesRead(contactId);
      } catch (error) {
        console.error('Error loading messages:', error);
        dispatch({ type: 'notLoaded', refusal: refusalIn(error) });
      }
    }),
  );

  const isFromHere = (frame: { sender_id?: Id; senderId?: Id }) => {
    const sender = frame.sender_id ?? frame.senderId;
    return (
      sender == null || isSameId(sender, contactId) || isSameId(sender, chatWS.getCurrentUserId())
    );
  };

  const handlers: Handlers = {
    // Whatever came while the line was down is in the history.
    authenticated: () => void load(),
    new_message: (frame) => {
      if (!isSameId(frame.sender_id ?? frame.senderId, contactId)) return;
      MessageSoundService.playReceived();
      const message = receivedMessage(frame, contact, new Date().toISOString());
      if (!message) return void load();
      dispatch({ type: 'added', message });
      void markRead();
    },
    message_deleted: (frame) => {
      const id = Number(frame.message_id ?? frame.messageId);
      if (id && isFromHere(frame)) dispatch({ type: 'deleted', id });
    },
    message_reaction: (frame) => {
      const id = Number(frame.message_id ?? frame.messageId);
      if (id && frame.counts && isFromHere(frame))
        dispatch({ type: 'reacted', id, counts: frame.counts });
    },
    message_delivered: (frame) => {
      if (isReceiptOf(frame, contactId)) dispatch({ type: 'receipt', isRead: false });
    },
    message_read: (frame) => {
      if (isReceiptOf(frame, contactId)) dispatch({ type: 'receipt', isRead: true });
    },
    call_room_ended: (frame) => {
      if (isFromHere(frame)) dispatch({ type: 'callEnded', room: frame.room_code ?? '' });
    },
  };
  const hear = useEffectEvent(
    <Name extends keyof ChatEvents>(name: Name, frame: ChatEvents[Name]) => handlers[name]?.(frame),
  );

  useEffect(() => {
    void MessageSoundService.load();
  }, []);

  useEffect(() => {
    if (!isFocused) return;
    keepsOlder.current = false;
    void chatWS.connect();
    void load();
    const stops = EVENTS.map((name) => chatWS.on(name, (frame) => hear(name, frame)));
    return () => {
      for (const stop of stops) stop();
    };
  }, [isFocused, load]);

  usePoller(async (isCurrent) => {
    if (!state.messages.some(({ is_mine, is_read }) => is_mine && !is_read)) return;
    const page = await ChatApi.getMessages(contactId, PAGE);
    if (isCurrent()) dispatch({ type: 'receiptsLoaded', page });
  }, RECEIPTS_EVERY);

  const [older, setOlder] = useState<OlderPage>('there');
  const loadOlder = async () => {
    const before = state.messages[0]?.id;
    if (!before || !state.hasOlder || older === 'loading') return;
    setOlder('loading');
    try {
      const page = await ChatApi.getMessages(contactId, PAGE, before);
      dispatch({ type: 'olderLoaded', page, before });
      setOlder('there');
    } catch (error) {
      console.error('Error loading older messages:', error);
      setOlder('failed');
    }
  };

  return {
    state,
    dispatch,
    reload: load,
    older: state.hasOlder ? older : 'none',
    loadOlder,
  } as const;
}

const EVENTS = [
  'authenticated',
  'new_message',
  'message_deleted',
  'message_reaction',
  'message_delivered',
  'message_read',
  'call_room_ended',
] as const satisfies (keyof ChatEvents)[];
