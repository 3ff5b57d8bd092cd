import { formatShortDay, readTime } from '../../../ui/format/dates';

export const dayText = (date: string | null | undefined) => {
  const time = readTime(date);
  return time === null ? '—' : formatShortDay(time);
};
