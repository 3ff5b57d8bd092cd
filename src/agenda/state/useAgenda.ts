import { startTransition, useMemo, useState } from 'react';
import type {
  CalendarAppointment,
  CalendarReminder,
  MonthOverview,
  WeeklyAvailability,
} from '../../server/contracts/calendar';
import {
  byStart,
  type DaySlot,
  isOnLocalDay,
  localDayOf,
  toDateString,
  utcDaysOf,
} from '../agendaTime';
import { CalendarApi } from '../CalendarApi';
import { loaded } from './answers';
import { daysOfMonth, goToDay, moveMonth, moveWeek } from './place';
import { type Loaded, useLoader } from './useLoader';

export type DayStatus = 'blocked' | 'booked' | 'available';
export type AppointmentFilter = 'upcoming' | 'past';

const NO_APPOINTMENTS: CalendarAppointment[] = [];
const NO_REMINDERS: CalendarReminder[] = [];
const NO_SLOTS: DaySlot[] = [];
const NO_DAYS: MonthOverview = { available_days: [], booked_days: [], blocked_days: [] };

/** A local day lies on two days of Greenwich, by which free times are asked for. */
async function loadSlots(day: string): Promise<DaySlot[]> {
  const days = await Promise.all(
    utcDaysOf(day).map(async (date) => {
      const { slots = [] } = await loaded(CalendarApi.getSlots(date));
      return slots.map(({ start, end }) => ({ date, start, end }));
    }),
  );
  return days.flat().filter((slot) => isOnLocalDay(slot, day));
}

export async function loadAppointments(day: string): Promise<CalendarAppointment[]> {
  const { appointments = [] } = await loaded(CalendarApi.getDayAppointments(day));
  return appointments.sort(byStart);
}

export const loadReminders = async (day: string): Promise<CalendarReminder[]> =>
  (await loaded(CalendarApi.getReminders(day))).reminders ?? [];

const loadMonth = (month: string) => loaded(CalendarApi.getMonthOverview(...daysOfMonth(month)));

const loadMine = async (filter: string): Promise<CalendarAppointment[]> =>
  (await loaded(CalendarApi.getAppointments(filter as AppointmentFilter))).appointments ?? [];

const NO_HOURS: WeeklyAvailability = { slots: [], blocked_weekdays: [], blocked_dates: [] };

const loadAvailability = () => loaded(CalendarApi.getAvailability());

/** Each day's state; where several hold, blocked counts more than booked, and booked than free. */
function statusesOf({ available_days, booked_days, blocked_days }: MonthOverview) {
  const statuses = new Map<string, DayStatus>();
  for (const day of available_days ?? []) statuses.set(day, 'available');
  for (const day of booked_days ?? []) statuses.set(day, 'booked');
  for (const day of blocked_days ?? []) statuses.set(day, 'blocked');
  return statuses;
}

function groupByDay(appointments: readonly CalendarAppointment[]) {
  const days = new Map<string, CalendarAppointment[]>();
  for (const appointment of appointments) {
    const day = localDayOf(appointment);
    const known = days.get(day);
    if (known) known.push(appointment);
    else days.set(day, [appointment]);
  }
  return days;
}

export type Agenda = ReturnType<typeof useAgenda>;
export type DayLoads = {
  slots: Loaded<DaySlot[]>;
  appointments: Loaded<CalendarAppointment[]>;
  reminders: Loaded<CalendarReminder[]>;
};

/** Where one is in the agenda, and what is loaded for it. */
export function useAgenda() {
  // Stays the same while the screen is open, also over midnight.
  const [today] = useState(() => toDateString(new Date()));
  const [place, setPlace] = useState({ day: today, month: today.slice(0, 7) });
  const [filter, setFilter] = useState<AppointmentFilter>('upcoming');

  const overview = useLoader(place.month, loadMonth, NO_DAYS, { isKept: true });
  const slots = useLoader(place.day, loadSlots, NO_SLOTS);
  const appointments = useLoader(place.day, loadAppointments, NO_APPOINTMENTS);
  const reminders = useLoader(place.day, loadReminders, NO_REMINDERS);
  const mine = useLoader(filter, loadMine, NO_APPOINTMENTS);

  const availability = useLoader<WeeklyAvailability>('week', loadAvailability, NO_HOURS, {
    isKept: true,
  });

  const statuses = useMemo(() => statusesOf(overview.value), [overview.value]);
  const byDay = useMemo(() => groupByDay(mine.value), [mine.value]);

  const [moves] = useState(() => ({
    goToDay: (day: string) => setPlace((before) => goToDay(before, day)),
    moveWeek: (steps: number) => setPlace((before) => moveWeek(before, steps)),
    moveMonth: (steps: number) =>
      startTransition(() => setPlace((before) => moveMonth(before, steps))),
    /** After anything that takes or frees a time. */
    refresh: () => {
      for (const { reload } of [overview, slots, appointments, mine]) reload();
    },
    /** After a change of the hours or days that can be booked. */
    refreshHours: () => {
      for (const { reload } of [overview, slots, availability]) reload();
    },
  }));

  return {
    ...place,
    ...moves,
    today,
    filter,
    setFilter,
    overview,
    slots,
    appointments,
    reminders,
    mine,
    availability,
    statuses,
    byDay,
  };
}
