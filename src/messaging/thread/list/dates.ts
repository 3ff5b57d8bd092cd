import type { Translate } from '../../../i18n';
import { formatter, startOfDay } from '../../../ui/format/dates';

const formatDay = formatter({ weekday: 'long', month: 'short', day: 'numeric' });

export function formatDateSeparator(time: number, now: number, t: Translate): string {
  const day = startOfDay(time);
  if (day === startOfDay(now)) return t('screens.conversation.today');
  if (day === startOfDay(now, -1)) return t('screens.conversation.yesterday');
  return formatDay(time);
}
