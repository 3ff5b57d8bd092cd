import type { OnProgress } from '../../server/client';
import type {
  DeletionScope,
  DirectMessage,
  MessageMedia,
  ReactionCounts,
  ReactionKey,
  ReactionResult,
} from '../../server/contracts/chat';

/** A message as a thread shows it, whether it was written to a person or to a group. */
export type ThreadMessage = Omit<DirectMessage, 'receiver' | 'reply_to' | 'sender_photo'>;

export type Outgoing =
  | { kind: 'text'; text: string }
  | { kind: 'image' | 'audio'; uri: string }
  | { kind: 'video'; uri: string; name?: string }
  | { kind: 'file'; uri: string; name: string; type: string };

export type SendKind = Outgoing['kind'];

/** What the back end answers once it has stored a message. */
export type Stored = { id: number; media: MessageMedia };

export type Sending = {
  /** The same over every try of one press. */
  key: string;
  signal: AbortSignal;
  onProgress: OnProgress;
};

export type LiveEvent =
  | { type: 'added'; message: ThreadMessage }
  | { type: 'deleted'; id: number }
  /** Frames tell the counts alone, unless the reaction was one's own. */
  | { type: 'reacted'; id: number; counts: ReactionCounts; mine?: ReactionKey | null }
  /** The other person has got, or read, everything so far. */
  | { type: 'receipt'; isRead: boolean }
  | { type: 'callEnded'; room: string }
  /** Something came that only the history has whole. */
  | { type: 'missed' };

export type Offer = Exclude<SendKind, 'text'> | 'troll';

/** Where a thread's messages come from and go to. It is made once for each opened thread. */
export type ThreadSource = {
  /** Names the thread on this device: "user:3". */
  name: string;
  /** The newest messages, or those before one; from the oldest to the newest. */
  readPage: (before?: number) => Promise<ThreadMessage[]>;
  markRead: () => Promise<unknown>;
  /** Stores a message and tells the others. */
  post: (message: Outgoing, sending: Sending) => Promise<Stored>;
  react: (id: number, reaction: ReactionKey, key: string) => Promise<ReactionResult>;
  /** Absent where messages can't be taken back. */
  remove?: (id: number, scope: DeletionScope) => Promise<unknown>;
  /** Hears what happens while the thread is in view; answers how to stop. */
  listen: (tell: (event: LiveEvent) => void) => () => void;
  /** What is offered beside texts and emoji. */
  offers: readonly Offer[];
  /** When the view goes to a new message: whoever reads further up in a group stays there. */
  follows: 'always' | 'atEnd';
  /** Whether messages tell that they were delivered and read. */
  hasReceipts: boolean;
  /** Whether messages are heard as they come and go. */
  hasSounds: boolean;
  /** Whether more than two people write, so that messages need their writers' names. */
  hasNames: boolean;
};
