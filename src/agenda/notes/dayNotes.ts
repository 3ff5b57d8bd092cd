import type { CalendarAppointment } from '../../server/contracts/calendar';
import { byStart, pad2, readInstant, spanOf } from '../agendaTime';

/** Half an hour of a day, on the device's clock. */
export type NoteCell = { start: string; end: string };

const MINUTE = 60_000;
const clock = (minutes: number) => `${pad2(Math.floor(minutes / 60))}:${pad2(minutes % 60)}`;

/** From seven in the morning to nine in the evening. */
export const dayNoteCells: readonly NoteCell[] = Array.from({ length: 28 }, (_, place) => ({
  start: clock(420 + place * 30),
  end: clock(450 + place * 30),
}));

/** What stands in a half-hour; an entry fills each one that it touches. */
export function entryIn(
  entries: readonly CalendarAppointment[],
  day: string,
  cell: NoteCell,
): CalendarAppointment | undefined {
  const start = readInstant(day, cell.start);
  const end = readInstant(day, cell.end);
  return entries.find((entry) => {
    const span = spanOf(entry);
    return span.start < end && span.end > start;
  });
}

/** Nobody else is concerned by it. */
export const isOwnNote = ({ visitor_email, visitor_pseudo }: CalendarAppointment) =>
  !visitor_email && !visitor_pseudo;

/** How long before a note its reminder comes. */
export const REMINDER_LEAD = 30;

/** The first note that can still be reminded of, or else the first booking, and when it begins. */
export function noteToRemindOf(
  entries: readonly CalendarAppointment[],
  day: string,
  now: number,
): { entry: CalendarAppointment; start: number } | undefined {
  const own = entries.filter(isOwnNote);
  return [...(own.length ? own : entries)]
    .sort(byStart)
    .map((entry) => ({ entry, start: spanOf(entry).start || readInstant(day, '09:00') }))
    .find(({ start }) => start - REMINDER_LEAD * MINUTE > now + MINUTE);
}
