import { PlainScreen } from '../ui/PlainScreen';

export function CalendarScreen() {
  return <PlainScreen title="screens.calendar.title" icon="calendar-outline" />;
}
