import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useI18n } from '../i18n';
import type { ProfileRoutes } from '../ui/navigation/routes';
import { Page } from '../ui/page/Page';
import { type DaySlot, readDay } from './agendaTime';
import { AppointmentsSheet } from './booking/AppointmentsSheet';
import { BookingDialog } from './booking/BookingDialog';
import { SlotsSheet } from './booking/SlotsSheet';
import { FocusCard } from './day/FocusCard';
import { QuickActions } from './day/QuickActions';
import type { SheetKey } from './day/sheets';
import { TimelineCard } from './day/TimelineCard';
import { WeekCard } from './day/WeekCard';
import { useHolidays } from './holidays/useHolidays';
import { AvailabilitySheet } from './hours/AvailabilitySheet';
import { MonthSheet } from './month/MonthSheet';
import { DayNotes } from './notes/DayNotes';
import { RemindersSheet } from './reminders/RemindersSheet';
import { ShareSheet } from './sharing/ShareSheet';
import { useAgenda } from './state/useAgenda';
import { TimesheetSheet } from './timesheet/TimesheetSheet';

/** The agenda: one day with its week, and everything else above it. */
export function CalendarScreen() {
  const { t } = useI18n();
  const navigation = useNavigation();
  const { params } = useRoute() as { params?: ProfileRoutes['Calendar'] };
  const agenda = useAgenda();
  const holidays = useHolidays();
  const [sheet, setSheet] = useState<SheetKey | null>(null);
  const [booked, setBooked] = useState<DaySlot | null>(null);
  const [notesDay, setNotesDay] = useState<string | null>(null);
  const { day, today, month, statuses, slots, appointments, reminders, goToDay } = agenda;
  const [{ closeSheet, openNotes }] = useState(() => ({
    closeSheet: () => setSheet(null),
    openNotes: (chosen: string) => {
      goToDay(chosen);
      setNotesDay(chosen);
    },
  }));

  // A link names a day. It may come while the agenda is open, and the same one again later.
  const linkedDay = params?.initialDate;
  useEffect(() => {
    if (!linkedDay) return;
    if (!Number.isNaN(readDay(linkedDay))) openNotes(linkedDay);
    navigation.setParams({ initialDate: undefined } as never);
  }, [linkedDay, openNotes, navigation]);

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
          goToDay={goToDay}
          moveWeek={agenda.moveWeek}
        />
        <TimelineCard appointments={appointments} openSheet={setSheet} />
        <QuickActions openSheet={setSheet} />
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
      <RemindersSheet
        visible={sheet === 'reminders'}
        onClose={closeSheet}
        day={day}
        reminders={reminders}
      />
      <ShareSheet visible={sheet === 'share'} onClose={closeSheet} />
      <TimesheetSheet visible={sheet === 'timesheet'} onClose={closeSheet} day={day} />
      <MonthSheet
        visible={sheet === 'month'}
        onClose={closeSheet}
        agenda={agenda}
        holidays={holidays}
        onBook={setBooked}
        onDay={openNotes}
      />
      <BookingDialog slot={booked} onClose={() => setBooked(null)} onBooked={agenda.refresh} />
      <DayNotes
        day={notesDay}
        onClose={() => setNotesDay(null)}
        onChanged={() => {
          agenda.refresh();
          reminders.reload();
        }}
      />
    </>
  );
}
