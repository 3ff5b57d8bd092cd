import type { Translate } from '../../i18n';
import type { TablePaper } from '../../platform/facilities';
import type { TimesheetEntry } from '../../server/contracts/calendar';
import { pad2, toMinutes } from '../agendaTime';
import type { Hours } from '../hours/week';

export const NO_TIMES: Hours = { start_time: '', end_time: '' };

/** What the form holds: new hours, or those of an entry that is being changed. */
export type TimesheetForm = { rows: readonly Hours[]; note: string; editing: number | null };

export const EMPTY_FORM: TimesheetForm = { rows: [NO_TIMES], note: '', editing: null };

export const isComplete = ({ start_time, end_time }: Hours) => !!start_time && !!end_time;

/** An entry is changed by the first complete row alone; the others wait as new hours. */
export function afterSave({ rows, note, editing }: TimesheetForm): TimesheetForm {
  const saved = rows.findIndex(isComplete);
  const rest = editing ? rows.filter((row, place) => place !== saved && isComplete(row)) : [];
  return rest.length ? { rows: rest, note, editing: null } : EMPTY_FORM;
}

export const formOf = ({ id, start_time, end_time, note }: TimesheetEntry): TimesheetForm => ({
  rows: [{ start_time: start_time.slice(0, 5), end_time: end_time.slice(0, 5) }],
  note: note ?? '',
  editing: id,
});

/** "1h05"; what doesn't end after its start counts nothing. */
export function totalOf(entries: readonly Hours[]): string {
  const minutes = entries.reduce(
    (sum, { start_time, end_time }) =>
      sum + Math.max(0, toMinutes(end_time) - toMinutes(start_time)),
    0,
  );
  return `${Math.floor(minutes / 60)}h${pad2(minutes % 60)}`;
}

/** A month's hours as a page, each day with its times and notes. */
export function timesheetPaper(
  t: Translate,
  entries: readonly TimesheetEntry[],
  month: string,
  logo: number,
): TablePaper {
  const days = [...new Set(entries.map(({ work_date }) => work_date))].sort();
  return {
    title: t('screens.calendar.timesheet.exportTitleWithMonth', { month }),
    logo,
    columns: [
      t('screens.calendar.timesheet.exportDate'),
      t('screens.calendar.timesheet.exportSlots'),
      t('screens.calendar.timesheet.exportNotes'),
    ],
    rows: days.map((day) => {
      const ofDay = entries.filter(({ work_date }) => work_date === day);
      return [
        [day],
        ofDay.map(({ start_time, end_time }) => `${start_time}-${end_time}`),
        ofDay.flatMap(({ note }) => (note ? [note] : [])),
      ];
    }),
    smallPrint: t('screens.calendar.timesheet.exportDisclaimer'),
    total: t('screens.calendar.timesheet.monthTotal', { total: totalOf(entries) }),
  };
}
