import { startOfDay } from '../../../ui/format/dates';
import type { ThreadMessage } from '../source';
import { sentMessage } from '../writing/sentMessage';
import type { Waiting } from '../writing/writing';
import { type ContentKind, contentKind } from './contentKind';

/** A message as its row draws it. */
export type Row = {
  key: string;
  message: ThreadMessage;
  kind: ContentKind;
  time: number;
  day: number;
  /** Carries the line that names the day. */
  startsDay: boolean;
  /** The one before it is somebody else's, or from another day. */
  startsRun: boolean;
  /** The back end hasn't confirmed it. */
  waiting?: Waiting;
};

/** A message keeps its row until its place changes: only rows that differ are drawn again. */
const known = new WeakMap<ThreadMessage | Waiting, Row>();

function makeRow(message: ThreadMessage, waiting?: Waiting): Row {
  const time = new Date(message.date).getTime() || 0;
  const kind = waiting && waiting.message.kind !== 'text' ? waiting.message.kind : undefined;
  return {
    // A message that arrives keeps the row that it had while it was on its way.
    key: message.key ?? String(message.id),
    message,
    kind: kind ?? contentKind(message),
    time,
    day: startOfDay(time),
    startsDay: true,
    startsRun: true,
    ...(waiting && { waiting }),
  };
}

function rowOf(source: ThreadMessage | Waiting, make: () => Row): Row {
  const row = known.get(source) ?? make();
  known.set(source, row);
  return row;
}

const writerOf = ({ message }: Row) => message.is_mine || message.sender;

const NOT_STORED = { id: Number.MAX_SAFE_INTEGER, media: {} };

/** From the oldest on, those that nobody has confirmed last. */
export function rowsOf(messages: readonly ThreadMessage[], waiting: readonly Waiting[]): Row[] {
  const sources = [...messages, ...waiting];
  const rows = [
    ...messages.map((message) => rowOf(message, () => makeRow(message))),
    ...waiting.map((one) => rowOf(one, () => makeRow(sentMessage(one, NOT_STORED), one))),
  ];
  return rows.map((row, index) => {
    const before = rows[index - 1];
    const startsDay = before?.day !== row.day;
    const startsRun = startsDay || writerOf(before) !== writerOf(row);
    if (startsDay === row.startsDay && startsRun === row.startsRun) return row;
    const moved = { ...row, startsDay, startsRun };
    known.set(sources[index] as ThreadMessage, moved);
    return moved;
  });
}
