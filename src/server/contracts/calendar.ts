import type { Nothing } from '../contract.ts';

/** A personal reminder; the back end decides when it is due. */
export type CalendarReminder = {
  id: number;
  /** Year, month and day: 2027-03-07. */
  reminder_date: string;
  /** 14:30:00 */
  reminder_time: string;
  note: string;
};

export type Calendar = {
  due_reminders: { send: Nothing; reply: { reminders: CalendarReminder[] } };
  ack_reminders: { send: { ids: number[] }; reply: Nothing };
};
