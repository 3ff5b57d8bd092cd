import type { DirectMessage } from '../../../server/contracts/chat';
import { startOfDay } from '../../../ui/format/dates';
import { type ContentKind, contentKind } from './contentKind';

/** A message as its row draws it. */
export type Row = {
  message: DirectMessage;
  kind: ContentKind;
  time: number;
  day: number;
  /** Carries the line that names the day. */
  startsDay: boolean;
};

/** A message keeps its row until its place changes: only rows that differ are drawn again. */
const known = new WeakMap<DirectMessage, Row>();

function rowOf(message: DirectMessage): Row {
  const row = known.get(message);
  if (row) return row;
  const time = new Date(message.date).getTime() || 0;
  const fresh = {
    message,
    kind: contentKind(message),
    time,
    day: startOfDay(time),
    startsDay: true,
  };
  known.set(message, fresh);
  return fresh;
}

/** Takes the messages from the oldest on; answers the newest first. */
export function rowsOf(messages: readonly DirectMessage[]): Row[] {
  const rows = messages.map(rowOf);
  const placed = rows.map((row, index) => {
    const startsDay = rows[index - 1]?.day !== row.day;
    if (startsDay === row.startsDay) return row;
    const moved = { ...row, startsDay };
    known.set(row.message, moved);
    return moved;
  });
  return placed.reverse();
}
