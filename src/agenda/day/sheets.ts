/** What opens above the agenda; one at a time. */
export type SheetKey =
  'appointments' | 'availability' | 'reminders' | 'share' | 'timesheet' | 'slots' | 'month';

export type OpenSheet = (sheet: SheetKey) => void;
