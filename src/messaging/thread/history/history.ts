import type { LiveEvent, ThreadMessage } from '../source';
import type { Waiting } from '../writing/writing';

/** How many messages one request brings. */
export const PAGE = 100;

/** Kept while the newest ones are in view; whoever looks for older ones gets them again. */
const KEPT = 200;
/** Cutting at each new message would lay the list out anew every time. */
const SLACK = 100;

/**
 * A thread as its screen holds it: an unbroken run of messages up to the newest, then those that
 * the back end hasn't confirmed. Requests and live frames overlap, so every event may come late or
 * twice.
 */
export type HistoryState = {
  history: 'loading' | 'failed' | 'held';
  /** What the back end said in place of the history; nothing when it didn't answer. */
  refusal?: string;
  /** By id, so the oldest comes first. */
  messages: readonly ThreadMessage[];
  hasOlder: boolean;
  waiting: readonly Waiting[];
  /** The newest message that was held when the history was last asked for. */
  askedUpTo: number;
  /** A page that was read before a deletion must not bring the message back. */
  deleted: ReadonlySet<number>;
  endedCallRooms: ReadonlySet<string>;
};

export const NEW_HISTORY: HistoryState = {
  history: 'loading',
  messages: [],
  hasOlder: false,
  waiting: [],
  askedUpTo: 0,
  deleted: new Set(),
  endedCallRooms: new Set(),
};

type Page = readonly ThreadMessage[];

export type HistoryEvent =
  | Exclude<LiveEvent, { type: 'missed' | 'added' }>
  /** `keepsOlder` while somebody may be reading further up. */
  | { type: 'added'; message: ThreadMessage; keepsOlder?: boolean }
  | { type: 'asked' }
  | { type: 'notLoaded'; refusal?: string }
  /** The newest page. What was held before it stays only if somebody may be reading there. */
  | { type: 'loaded'; page: Page; keepsOlder: boolean }
  | { type: 'olderLoaded'; page: Page; before: number }
  | { type: 'receiptsLoaded'; page: Page }
  | { type: 'waiting'; waiting: readonly Waiting[] };

const newestId = ({ messages }: HistoryState) => messages.at(-1)?.id ?? 0;

export function historyReducer(state: HistoryState, event: HistoryEvent): HistoryState {
  switch (event.type) {
    case 'asked':
      return {
        ...state,
        history: state.history === 'failed' ? 'loading' : state.history,
        askedUpTo: newestId(state),
      };
    case 'notLoaded':
      return state.history === 'held'
        ? state
        : { ...state, history: 'failed', refusal: event.refusal };
    case 'loaded':
      return withNewestPage(state, event.page, event.keepsOlder);
    case 'olderLoaded': {
      // Meanwhile the messages that this page leads up to may have been let go.
      if (state.messages[0]?.id !== event.before) return state;
      const page = event.page.filter(({ id }) => id < event.before && !state.deleted.has(id));
      const hasOlder = event.page.length >= PAGE;
      return { ...state, messages: [...page, ...state.messages], hasOlder };
    }
    case 'added':
      return withMessage(state, event.message, event.keepsOlder);
    case 'deleted':
      if (state.deleted.has(event.id)) return state;
      return {
        ...state,
        messages: state.messages.filter(({ id }) => id !== event.id),
        deleted: new Set(state.deleted).add(event.id),
      };
    case 'receipt':
      return changeOwn(state, () => ({ is_delivered: true, is_read: event.isRead }));
    case 'receiptsLoaded': {
      const page = new Map(event.page.map((message) => [message.id, message]));
      return changeOwn(state, ({ id }) => page.get(id));
    }
    case 'reacted':
      return changeMessages(state, (message) =>
        message.id === event.id
          ? {
              ...message,
              reactions: event.counts,
              my_reaction: event.mine === undefined ? message.my_reaction : event.mine,
            }
          : message,
      );
    case 'waiting':
      return { ...state, waiting: event.waiting };
    case 'callEnded':
      return !event.room || state.endedCallRooms.has(event.room)
        ? state
        : { ...state, endedCallRooms: new Set(state.endedCallRooms).add(event.room) };
  }
}

function withNewestPage(state: HistoryState, answer: Page, keepsOlder: boolean): HistoryState {
  const held = new Map(state.messages.map((message) => [message.id, message]));
  const page = answer
    .filter(({ id }) => !state.deleted.has(id))
    .map((message) => sameOrNewer(held.get(message.id), message));
  const isWhole = answer.length < PAGE;
  const first = answer[0]?.id ?? 0;
  const last = answer.at(-1)?.id ?? 0;
  // More than a page may have come while the connection was cut: a gap must not stay unseen.
  const isUnbroken = !isWhole && state.askedUpTo >= first;
  const older = keepsOlder && isUnbroken ? state.messages.filter(({ id }) => id < first) : [];
  const arrived = state.messages.filter(({ id }) => id > last && id > state.askedUpTo);
  const messages = [...older, ...page, ...arrived];
  return {
    ...state,
    history: 'held',
    messages: isSameList(state.messages, messages) ? state.messages : messages,
    hasOlder: older.length ? state.hasOlder : !isWhole,
  };
}

function withMessage(
  state: HistoryState,
  message: ThreadMessage,
  keepsOlder = false,
): HistoryState {
  const { messages, deleted } = state;
  if (deleted.has(message.id) || messages.some(({ id }) => id === message.id)) return state;
  // Two people write at once: the answer to the later message may come first.
  const place = messages.findLastIndex(({ id }) => id < message.id) + 1;
  const next = messages.toSpliced(place, 0, message);
  return keepsOlder || next.length <= KEPT + SLACK
    ? { ...state, messages: next }
    : { ...state, messages: next.slice(-KEPT), hasOlder: true };
}

type Receipt = Pick<ThreadMessage, 'is_delivered' | 'is_read'>;

/** Receipts only rise: an answer may be older than a frame that came before it. */
const raised = (message: ThreadMessage, receipt: Receipt): ThreadMessage => {
  const is_read = message.is_read || receipt.is_read;
  const is_delivered = message.is_delivered || receipt.is_delivered || is_read;
  return is_read === message.is_read && is_delivered === message.is_delivered
    ? message
    : { ...message, is_read, is_delivered };
};

const changeOwn = (state: HistoryState, receiptOf: (own: ThreadMessage) => Receipt | undefined) =>
  changeMessages(state, (message) => {
    const receipt = message.is_mine && !message.is_read && receiptOf(message);
    return receipt ? raised(message, receipt) : message;
  });

/** Nothing is drawn again when no message has changed. */
function changeMessages(
  state: HistoryState,
  change: (message: ThreadMessage) => ThreadMessage,
): HistoryState {
  const messages = state.messages.map(change);
  return isSameList(state.messages, messages) ? state : { ...state, messages };
}

function sameOrNewer(held: ThreadMessage | undefined, loaded: ThreadMessage): ThreadMessage {
  if (!held) return loaded;
  const fresh = raised(loaded, held);
  return JSON.stringify(fresh) === JSON.stringify(held) ? held : fresh;
}

const isSameList = (one: Page, other: Page) =>
  one.length === other.length && one.every((message, index) => message === other[index]);
