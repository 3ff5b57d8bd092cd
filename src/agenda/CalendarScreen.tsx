import { useState } from 'react';
import { useI18n } from '../i18n';
import { Page } from '../ui/page/Page';
import type { DaySlot } from './agendaTime';
import { AppointmentsSheet } from './booking/AppointmentsSheet';
import { BookingDialog } from './booking/BookingDialog';
import { SlotsSheet } from './booking/SlotsSheet';
import { FocusCard } from './day/FocusCard';
import type { SheetKey } from './day/sheets';
import { TimelineCard } from './day/TimelineCard';
import { WeekCard } from './day/WeekCard';
import { useHolidays } from './holidays/useHolidays';
import { AvailabilitySheet } from './hours/AvailabilitySheet';
import { useAgenda } from './state/useAgenda';

/** The agenda: one day with its week, and everything else above it. */
export function CalendarScreen() {
  const { t } = useI18n();
  const agenda = useAgenda();
  const holidays = useHolidays();
  const [sheet, setSheet] = useState<SheetKey | null>(null);
  const [closeSheet] = useState(() => () => setSheet(null));
  const [booked, setBooked] = useState<DaySlot | null>(null);
  const { day, today, month, statuses, slots, appointments, reminders } = agenda;
  return (
    <>
      <Page title={t('screens.calendar.title')} end={null}>
        <FocusCard
          day={day}
          today={today}
          holidays={holidays}
          slots={slots}
          appointments={appointments}
          reminders={reminders}
        />
        <WeekCard
          day={day}
          month={month}
          statuses={statuses}
          holidays={holidays}
          goToDay={agenda.goToDay}
          moveWeek={agenda.moveWeek}
        />
        <TimelineCard appointments={appointments} openSheet={setSheet} />
      </Page>
      <SlotsSheet
        visible={sheet === 'slots'}
        onClose={closeSheet}
        day={day}
        slots={slots}
        onBook={setBooked}
      />
      <AppointmentsSheet
        visible={sheet === 'appointments'}
        onClose={closeSheet}
        mine={agenda.mine}
        filter={agenda.filter}
        setFilter={agenda.setFilter}
        refresh={agenda.refresh}
      />
      <AvailabilitySheet
        visible={sheet === 'availability'}
        onClose={closeSheet}
        availability={agenda.availability}
        refreshHours={agenda.refreshHours}
      />
      <BookingDialog slot={booked} onClose={() => setBooked(null)} onBooked={agenda.refresh} />
    </>
  );
}
