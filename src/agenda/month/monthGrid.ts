import type { CalendarAppointment } from '../../server/contracts/calendar';
import { pad2, readDay } from '../agendaTime';

export type MonthGridCell = {
  day: number;
  /** None for the days of the months before and after. */
  dateStr: string | null;
};

/** A month, "2027-02", in whole weeks from Monday on. */
export function buildMonthGrid(month: string): MonthGridCell[] {
  const first = new Date(readDay(`${month}-01`));
  const [year, place] = [first.getFullYear(), first.getMonth()];
  const lead = (first.getDay() + 6) % 7;
  const days = new Date(year, place + 1, 0).getDate();
  const weeks = Math.ceil((lead + days) / 7);
  return Array.from({ length: weeks * 7 }, (_, cell) => {
    const day = cell - lead + 1;
    const isInMonth = day >= 1 && day <= days;
    return {
      day: new Date(year, place, day).getDate(),
      dateStr: isInMonth ? `${month}-${pad2(day)}` : null,
    };
  });
}

export type AppointmentIcon = 'videocam' | 'call' | 'person';

const PHONE = /\b(phone|tel|telephone|téléphone)\b/i;

/** How a day's appointments are held: by video when one is, by phone when one says so. */
export function getAppointmentIcon(
  appointments: readonly CalendarAppointment[] | undefined,
): AppointmentIcon | undefined {
  if (!appointments?.length) return undefined;
  if (appointments.some(({ room_code_meeting }) => room_code_meeting)) return 'videocam';
  const isByPhone = appointments.some(({ titre, description }) =>
    PHONE.test(`${titre ?? ''} ${description ?? ''}`),
  );
  return isByPhone ? 'call' : 'person';
}
