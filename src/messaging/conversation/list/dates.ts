import type { Translate } from '../../../i18n';
import { deviceLocale } from '../../../platform/device';

/** Making a formatter takes longer than drawing a row, so each is made once. */
function formatter(options: Intl.DateTimeFormatOptions) {
  let made: Intl.DateTimeFormat | undefined;
  return (time: number) => {
    made ??= new Intl.DateTimeFormat(deviceLocale(), options);
    return made.format(time);
  };
}

export const formatTime = formatter({ hour: '2-digit', minute: '2-digit' });
const formatDay = formatter({ weekday: 'long', month: 'short', day: 'numeric' });

/** When the local day of a time began, or another day before or after it. */
export function startOfDay(time: number, days = 0): number {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
}

export function formatDateSeparator(time: number, now: number, t: Translate): string {
  const day = startOfDay(time);
  if (day === startOfDay(now)) return t('screens.conversation.today');
  if (day === startOfDay(now, -1)) return t('screens.conversation.yesterday');
  return formatDay(time);
}
