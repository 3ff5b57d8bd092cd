import type { Calendar } from '../../src/server/contracts/calendar.ts';
import type { Answers } from '../core/script.ts';
import { appointments } from './appointments.ts';
import { hours } from './hours.ts';
import { reminders } from './reminders.ts';
import { sharing } from './sharing.ts';
import { timesheet } from './timesheet.ts';

export const ApiCalendar: Answers<Calendar> = {
  ...appointments,
  ...hours,
  ...reminders,
  ...timesheet,
  ...sharing,
};
