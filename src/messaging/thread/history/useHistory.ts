import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import { textNow } from '../../../i18n';
import { useIsInFront } from '../../../platform/appState';
import { ApiError } from '../../../server/client';
import { usePoller } from '../../../ui/loading/usePoller';
import { chatWS } from '../../socket/chatWS';
import { MessageSoundService } from '../../sounds/MessageSoundService';
import type { LiveEvent, ThreadMessage, ThreadSource } from '../source';
import type { Outbox } from '../writing/Outbox';
import { sentMessage } from '../writing/sentMessage';
import { historyReducer, NEW_HISTORY } from './history';
import { oneAtATime } from './oneAtATime';

const RECEIPTS_EVERY = 8000;

/** The page before the oldest message that is held. */
export type OlderPage = 'none' | 'there' | 'loading' | 'failed';

/** What the back end said in place of a history; nothing when it didn't answer. */
function refusalIn(error: unknown) {
  if (!(error instanceof ApiError) || error.cause) return undefined;
  return error.code === 'not_found' ? textNow('common.labels.personGone') : error.message;
}

const keysOf = (messages: readonly ThreadMessage[]) => messages.flatMap(({ key }) => key ?? []);

/**
 * One thread, kept up to date: its history while the screen comes into view, live events while it
 * is in view, and the others' receipts as long as it is open.
 */
export function useHistory(
  source: ThreadSource,
  outbox: Outbox,
  /** Whether the newest messages are in view. */
  isAtEnd: RefObject<boolean>,
) {
  const [state, dispatch] = useReducer(historyReducer, NEW_HISTORY);
  const isFocused = useIsFocused();
  const isInView = useIsInFront() && isFocused;

  // A page behind another one, or in the background, is read by nobody.
  const isRead = useRef(false);
  const [markRead] = useState(() =>
    // A failure is made up for by the next message, or the next visit.
    oneAtATime(async () => isRead.current && source.markRead().catch(() => {})),
  );
  const keepsOlder = useRef(false);
  const [load] = useState(() =>
    oneAtATime(async () => {
      dispatch({ type: 'asked' });
      try {
        const page = await source.readPage();
        dispatch({ type: 'loaded', page, keepsOlder: keepsOlder.current });
        outbox.change({ type: 'stored', keys: keysOf(page) });
        keepsOlder.current = true;
        await markRead();
      } catch (error) {
        console.error('Error loading messages:', error);
        dispatch({ type: 'notLoaded', refusal: refusalIn(error) });
      }
    }),
  );

  const hear = useEffectEvent((event: LiveEvent) => {
    const isKnown =
      event.type === 'added' && state.messages.some(({ id }) => id === event.message.id);
    const isReceived =
      event.type === 'missed' || (event.type === 'added' && !event.message.is_mine);
    if (isReceived && !isKnown && source.hasSounds) MessageSoundService.playReceived();
    if (event.type === 'missed') return void load();
    const keepsOlder = source.follows === 'atEnd' && !isAtEnd.current;
    dispatch(event.type === 'added' ? { ...event, keepsOlder } : event);
    if (isReceived) void markRead();
    else if (event.type === 'added')
      outbox.change({ type: 'stored', keys: keysOf([event.message]) });
  });

  useEffect(() => {
    if (source.hasSounds) void MessageSoundService.load();
    return outbox.hear({
      waiting: (waiting) => dispatch({ type: 'waiting', waiting }),
      stored: (sent, answer) => {
        const { kind } = sent.message;
        dispatch({ type: 'added', message: sentMessage(sent, answer) });
        if (source.hasSounds && (kind === 'text' || kind === 'video'))
          MessageSoundService.playSent();
      },
    });
  }, [source, outbox]);

  useEffect(() => {
    if (!isFocused) return;
    if (source.follows === 'always') keepsOlder.current = false;
    void chatWS.connect();
    void load();
    const stops = [
      source.listen((event) => hear(event)),
      // Whatever came while the line was down is in the history.
      chatWS.on('authenticated', () => void load()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [isFocused, load, source]);

  const markHeld = useEffectEvent(() => state.history === 'held' && markRead());
  useEffect(() => {
    isRead.current = isInView;
    void markHeld();
  }, [isInView]);

  usePoller(
    async (isCurrent) => {
      if (!state.messages.some(({ is_mine, is_read }) => is_mine && !is_read)) return;
      const page = await source.readPage();
      if (isCurrent()) dispatch({ type: 'receiptsLoaded', page });
    },
    RECEIPTS_EVERY,
    source.hasReceipts,
  );

  const [older, setOlder] = useState<OlderPage>('there');
  // Scrolling asks again before the screen has been drawn anew.
  const isLoadingOlder = useRef(false);
  const loadOlder = async () => {
    const before = state.messages[0]?.id;
    if (!before || !state.hasOlder || isLoadingOlder.current) return;
    isLoadingOlder.current = true;
    setOlder('loading');
    try {
      const page = await source.readPage(before);
      dispatch({ type: 'olderLoaded', page, before });
      setOlder('there');
    } catch (error) {
      console.error('Error loading older messages:', error);
      setOlder('failed');
    }
    isLoadingOlder.current = false;
  };

  return {
    state,
    dispatch,
    reload: load,
    older: state.hasOlder ? older : 'none',
    loadOlder,
  } as const;
}
