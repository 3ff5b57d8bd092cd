import type { Outgoing } from '../source';

/** A message that the back end hasn't confirmed. */
export type Waiting = {
  /** Names the press for good: the back end knows its repeats by it. */
  key: string;
  /** ISO 8601 */
  at: string;
  message: Outgoing;
  /** How much has left, from 0 to 1; nothing once it is known that no answer will come. */
  progress: number | null;
};

/** Why something wasn't sent, in words for the person. */
export type Refusal = { message: Outgoing; text: string; isBlocked: boolean };

/** What a person has written in one thread and the others don't have yet. */
export type Writing = {
  /** What stands in the composer. */
  draft: string;
  /** In the order of their presses. */
  waiting: readonly Waiting[];
  refusal: Refusal | null;
};

export const NOTHING_WRITTEN: Writing = { draft: '', waiting: [], refusal: null };

export type WritingEvent =
  | { type: 'typed'; text: string }
  | { type: 'pressed'; key: string; at: string; message: Outgoing }
  | { type: 'progress'; key: string; share: number }
  /** The back end has it, as an answer, a frame or the history tells. */
  | { type: 'stored'; keys: readonly string[] }
  | { type: 'unanswered'; key: string }
  | { type: 'refused'; key: string; text: string; isBlocked: boolean }
  | { type: 'discarded'; key: string }
  | { type: 'refusalRead' }
  /** What was kept when the app was last open. */
  | { type: 'restored'; draft: string; waiting: readonly Waiting[] };

const joined = (before: string, since: string) =>
  before && since ? `${before}\n${since}` : before || since;

export function writingReducer(writing: Writing, event: WritingEvent): Writing {
  const { draft, waiting, refusal } = writing;
  switch (event.type) {
    case 'typed':
      return { ...writing, draft: event.text, refusal: refusal?.isBlocked ? refusal : null };
    case 'pressed': {
      const { key, at, message } = event;
      const others = waiting.filter((one) => one.key !== key);
      const isAgain = others.length < waiting.length;
      return {
        draft: message.kind === 'text' && !isAgain ? '' : draft,
        waiting: [...others, { key, at, message, progress: 0 }],
        refusal: null,
      };
    }
    case 'progress':
      return withProgress(writing, event.key, event.share);
    case 'unanswered':
      return withProgress(writing, event.key, null);
    case 'stored':
      return without(writing, event.keys);
    case 'discarded':
      return without(writing, [event.key]);
    case 'refused': {
      const { key, text, isBlocked } = event;
      const refused = waiting.find((one) => one.key === key);
      if (!refused) return writing;
      const { message } = refused;
      // A minute of speech can't be typed again.
      const rest =
        message.kind === 'audio' ? withProgress(writing, key, null) : without(writing, [key]);
      return {
        ...rest,
        draft: message.kind === 'text' ? joined(message.text, draft) : draft,
        refusal: { message, text, isBlocked },
      };
    }
    case 'refusalRead':
      return { ...writing, refusal: null };
    case 'restored':
      return {
        ...writing,
        draft: joined(event.draft, draft),
        waiting: [...event.waiting, ...waiting],
      };
  }
}

function withProgress(writing: Writing, key: string, progress: number | null): Writing {
  const waiting = writing.waiting.map((one) => (one.key === key ? { ...one, progress } : one));
  return { ...writing, waiting };
}

/** Nothing is drawn again when no message leaves. */
function without(writing: Writing, keys: readonly string[]): Writing {
  const waiting = writing.waiting.filter(({ key }) => !keys.includes(key));
  return waiting.length === writing.waiting.length ? writing : { ...writing, waiting };
}

/** Only what a later run of the app can still read: a browser forgets its picked files. */
const outlastsApp = ({ message }: Waiting) =>
  message.kind === 'text' || !message.uri.startsWith('blob:');

export const toKept = ({ draft, waiting }: Writing): string | null => {
  const lasting = waiting.filter(outlastsApp);
  return draft || lasting.length ? JSON.stringify({ draft, waiting: lasting }) : null;
};

/** What was under way when the app ended has no answer to expect any more. */
export function fromKept(text: string): Extract<WritingEvent, { type: 'restored' }> {
  const { draft, waiting } = JSON.parse(text) as Pick<Writing, 'draft' | 'waiting'>;
  return {
    type: 'restored',
    draft,
    waiting: waiting.map((one) => ({ ...one, progress: null })),
  };
}
