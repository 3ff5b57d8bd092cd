import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { type DaySlot, readDay } from '../agendaTime';
import type { Holidays } from '../holidays/useHolidays';
import { FullLayer } from '../state/FullLayer';
import type { Agenda } from '../state/useAgenda';
import { DayActionDialog } from './DayActionDialog';
import { DayPanel } from './DayPanel';
import { LegendDialog } from './LegendDialog';
import { MonthGrid } from './MonthGrid';

type Props = {
  visible: boolean;
  onClose: () => void;
  agenda: Agenda;
  holidays: Holidays;
  onBook: (slot: DaySlot) => void;
  /** Chooses a day and opens its notes. */
  onDay: (day: string) => void;
};

/** The whole month: a touch opens a day's notes, a long one blocks the day. */
export function MonthSheet({ visible, ...content }: Props) {
  const { t } = useI18n();
  return (
    <FullLayer visible={visible} onClose={content.onClose} title={t('screens.calendar.title')}>
      <Month {...content} />
    </FullLayer>
  );
}

const Month = memo(function Month({ agenda, holidays, onBook, onDay }: Omit<Props, 'visible'>) {
  const [isLegendOpen, setLegendOpen] = useState(false);
  const [openLegend] = useState(() => () => setLegendOpen(true));
  const [pressedDay, setPressedDay] = useState<string | null>(null);
  const { day, statuses, slots, appointments, reminders } = agenda;
  const { blocked_weekdays, blocked_dates } = agenda.availability.value;
  const isBlockedWeekday =
    !!pressedDay &&
    blocked_weekdays.includes((new Date(readDay(pressedDay)).getDay() + 6) % 7) &&
    !blocked_dates.some(({ blocked_date }) => blocked_date === pressedDay);
  return (
    <>
      <View style={styles.grid}>
        <MonthGrid
          day={day}
          today={agenda.today}
          month={agenda.month}
          moveMonth={agenda.moveMonth}
          statuses={statuses}
          byDay={agenda.byDay}
          holidays={holidays}
          hasReminders={reminders.value.length > 0}
          onPress={onDay}
          onLongPress={setPressedDay}
        />
      </View>
      <DayPanel
        day={day}
        slots={slots}
        appointments={appointments}
        reminders={reminders}
        onBook={onBook}
        onLegend={openLegend}
        onActions={setPressedDay}
      />
      <LegendDialog visible={isLegendOpen} onClose={() => setLegendOpen(false)} />
      <DayActionDialog
        day={pressedDay}
        isBlocked={agenda.overview.value.blocked_days.includes(pressedDay ?? '')}
        isBlockedWeekday={isBlockedWeekday}
        onClose={() => setPressedDay(null)}
        onChanged={agenda.refreshHours}
        onNotes={onDay}
      />
    </>
  );
});

const styles = StyleSheet.create({
  grid: { flex: 1.1, paddingHorizontal: 12, paddingBottom: 12 },
});
