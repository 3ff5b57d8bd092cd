import { PlainScreen } from '../ui/loading/PlainScreen';

export function CalendarScreen() {
  return <PlainScreen title="screens.calendar.title" icon="calendar-outline" />;
}
