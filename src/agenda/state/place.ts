import { addDays, readDay, toDateString } from '../agendaTime';

/** Where somebody is in the agenda: the chosen day, and the month on show, "2027-01". */
export type Place = { day: string; month: string };

const monthOf = (day: string) => day.slice(0, 7);

/** A day that doesn't exist (a link may name one) changes nothing. */
export const goToDay = (place: Place, day: string): Place =>
  Number.isNaN(readDay(day)) ? place : { day, month: monthOf(day) };

export const moveWeek = ({ day }: Place, steps: number): Place => {
  const next = addDays(day, 7 * steps);
  return { day: next, month: monthOf(next) };
};

/** Shows another month; the chosen day stays. */
export function moveMonth({ day, month }: Place, steps: number): Place {
  const first = new Date(readDay(`${month}-01`));
  const next = new Date(first.getFullYear(), first.getMonth() + steps, 1);
  return { day, month: monthOf(toDateString(next)) };
}

/** The first and the last day of a month. */
export function daysOfMonth(month: string): [first: string, last: string] {
  const first = `${month}-01`;
  const next = moveMonth({ day: first, month }, 1).month;
  return [first, addDays(`${next}-01`, -1)];
}
