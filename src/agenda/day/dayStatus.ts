import type { Theme } from '../../ui/theme';
import type { DayStatus } from '../state/useAgenda';

/** Green, orange and red mean this and nothing else in the agenda. */
export const colorOfStatus = ({ colors }: Theme, status: DayStatus) =>
  ({ available: colors.success, booked: colors.warning, blocked: colors.error })[status];

export const STATUS_TEXTS = {
  available: 'screens.calendar.legend.available',
  booked: 'screens.calendar.legend.booked',
  blocked: 'screens.calendar.legend.blocked',
} as const satisfies Record<DayStatus, string>;

/** From Monday on. */
export const SHORT_DAYS = [
  'screens.calendar.days.mon',
  'screens.calendar.days.tue',
  'screens.calendar.days.wed',
  'screens.calendar.days.thu',
  'screens.calendar.days.fri',
  'screens.calendar.days.sat',
  'screens.calendar.days.sun',
] as const;

export const FULL_DAYS = [
  'screens.calendar.daysFull.mon',
  'screens.calendar.daysFull.tue',
  'screens.calendar.daysFull.wed',
  'screens.calendar.daysFull.thu',
  'screens.calendar.daysFull.fri',
  'screens.calendar.daysFull.sat',
  'screens.calendar.daysFull.sun',
] as const;
