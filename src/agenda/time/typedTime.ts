import { pad2 } from '../agendaTime';

/**
 * A time as people type it, "9", "9:30", "9h30" or "0930", as "09:30"; null where there is none of
 * that name. An empty text stays empty.
 */
export function typedTime(text: string): string | null {
  const typed = text.trim();
  if (!typed) return '';
  const [, hour = '', minute = '0'] =
    /^(\d{1,2})(?:\s*[:.h]\s*(\d{2})?)?$/i.exec(typed) ?? /^(\d{2})(\d{2})$/.exec(typed) ?? [];
  if (!hour || Number(hour) > 23 || Number(minute) > 59) return null;
  return `${pad2(Number(hour))}:${pad2(Number(minute))}`;
}
