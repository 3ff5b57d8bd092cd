import type { DirectMessage } from '../../chatRecords';
import { type ContentKind, contentKind } from './contentKind';
import { startOfDay } from './dates';

/** A message with its place among its neighbours, as its row draws it. */
export type Row = {
  message: DirectMessage;
  kind: ContentKind;
  time: number;
  day: number;
  /** Carries the line that names the day. */
  startsDay: boolean;
  /** Messages that somebody writes in a row stand close together. */
  startsGroup: boolean;
  endsGroup: boolean;
};

const GROUP_BREAK = 5 * 60_000;

/** A message keeps its row until its place changes: only rows that differ are drawn again. */
const known = new WeakMap<DirectMessage, Row>();

function rowOf(message: DirectMessage): Row {
  const row = known.get(message);
  if (row) return row;
  const time = new Date(message.date).getTime() || 0;
  const place = { startsDay: true, startsGroup: true, endsGroup: true };
  const fresh = { message, kind: contentKind(message), time, day: startOfDay(time), ...place };
  known.set(message, fresh);
  return fresh;
}

const areOneGroup = (older: Row | undefined, newer: Row | undefined) =>
  !!older &&
  !!newer &&
  older.message.is_mine === newer.message.is_mine &&
  older.day === newer.day &&
  newer.time - older.time < GROUP_BREAK;

/** Takes the messages from the oldest on; answers the newest first. */
export function rowsOf(messages: readonly DirectMessage[]): Row[] {
  const rows = messages.map(rowOf);
  const placed = rows.map((row, index) => {
    const older = rows[index - 1];
    const startsDay = older?.day !== row.day;
    const startsGroup = !areOneGroup(older, row);
    const endsGroup = !areOneGroup(row, rows[index + 1]);
    if (
      startsDay === row.startsDay &&
      startsGroup === row.startsGroup &&
      endsGroup === row.endsGroup
    )
      return row;
    const moved = { ...row, startsDay, startsGroup, endsGroup };
    known.set(row.message, moved);
    return moved;
  });
  return placed.reverse();
}
