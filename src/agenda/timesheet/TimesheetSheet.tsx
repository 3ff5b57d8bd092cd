import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { TimesheetEntry } from '../../server/contracts/calendar';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { Sheet } from '../../ui/layers/Sheet';
import { useAction } from '../../ui/loading/useAction';
import { RoundButton } from '../../ui/RoundButton';
import { Heading } from '../../ui/rows/Heading';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { TextField } from '../../ui/TextField';
import { formatDate } from '../agendaTime';
import { CalendarApi } from '../CalendarApi';
import type { Hours } from '../hours/week';
import { checked, loaded } from '../state/answers';
import { LoadedList } from '../state/LoadedList';
import { SheetScroll } from '../state/SheetScroll';
import { useLoader } from '../state/useLoader';
import { TimeField } from '../time/TimeField';
import { isMonth, MonthExport } from './MonthExport';
import { afterSave, EMPTY_FORM, formOf, isComplete, NO_TIMES } from './timesheet';

const NO_ENTRIES: TimesheetEntry[] = [];

const loadMonth = async (month: string) =>
  isMonth(month) ? ((await loaded(CalendarApi.getTimesheetMonth(month))).items ?? []) : NO_ENTRIES;

type Props = { visible: boolean; onClose: () => void; day: string };

/** The hours worked on the chosen day, and each month as a PDF. */
export const TimesheetSheet = memo(function TimesheetSheet({ visible, onClose, day }: Props) {
  const { t } = useI18n();
  const failed = t('screens.calendar.timesheet.error');
  const dayMonth = day.slice(0, 7);
  const [shownDay, setShownDay] = useState(day);
  const [month, setMonth] = useState(dayMonth);
  const [form, setForm] = useState(EMPTY_FORM);
  const monthEntries = useLoader(month, loadMonth, NO_ENTRIES);
  const dayEntries = useLoader(dayMonth, loadMonth, NO_ENTRIES);
  const ofDay = dayEntries.value.filter(({ work_date }) => work_date === day);

  // Saved now, a change would move the entry to the day that was chosen meanwhile.
  if (shownDay !== day) {
    setShownDay(day);
    setMonth(dayMonth);
    if (form.editing) setForm(EMPTY_FORM);
  }

  const reload = () => {
    monthEntries.reload();
    dayEntries.reload();
  };

  const save = useAction(async () => {
    const items = form.rows.filter(isComplete);
    const [first] = items;
    if (!first) throw new Error(t('screens.calendar.timesheet.validationTime'));
    const note = form.note.trim();
    const answer = await (form.editing
      ? CalendarApi.updateTimesheet({ id: form.editing, date: day, ...first, note })
      : CalendarApi.addTimesheetBatch({ date: day, items, note }));
    checked(answer, t, failed);
    setForm(afterSave(form));
    reload();
  }, failed);

  const remove = useAction(async (id: number) => {
    checked(await CalendarApi.deleteTimesheet(id), t, failed);
    if (form.editing === id) setForm(EMPTY_FORM);
    reload();
  }, failed);

  const setRow = (row: number, change: Partial<Hours>) => {
    save.clearError();
    setForm((before) => ({
      ...before,
      rows: before.rows.map((hours, place) => (place === row ? { ...hours, ...change } : hours)),
    }));
  };

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      icon="stopwatch-outline"
      title={`${t('screens.calendar.timesheet.title')} · ${formatDate(day)}`}
      isTall
    >
      <SheetScroll>
        <LoadedList
          list={{ ...dayEntries, value: ofDay }}
          empty={t('screens.calendar.timesheet.empty')}
        >
          {(list) => (
            <SectionCard>
              {list.map((entry) => {
                const times = `${entry.start_time.slice(0, 5)} - ${entry.end_time.slice(0, 5)}`;
                return (
                  <ListRow
                    key={entry.id}
                    title={times}
                    subtitle={entry.note || '-'}
                    action={
                      <View style={styles.buttons}>
                        <RoundButton
                          icon="pencil"
                          label={`${t('screens.calendar.timesheet.edit')} ${times}`}
                          onPress={() => setForm(formOf(entry))}
                          size={36}
                        />
                        <RoundButton
                          icon="trash-outline"
                          label={`${t('screens.calendar.timesheet.delete')} ${times}`}
                          onPress={() => remove.run(entry.id)}
                          size={36}
                        />
                      </View>
                    }
                  />
                );
              })}
            </SectionCard>
          )}
        </LoadedList>
        <ErrorLine text={remove.error} />
        <Heading
          title={t(
            form.editing ? 'screens.calendar.timesheet.edit' : 'screens.calendar.timesheet.add',
          )}
          action={
            form.editing
              ? { title: t('common.buttons.cancel'), onPress: () => setForm(EMPTY_FORM) }
              : undefined
          }
        />
        {form.rows.map((hours, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows have nothing else of their own
          <View key={row} style={styles.row}>
            <View style={styles.time}>
              <TimeField
                label={t('screens.calendar.timesheet.start')}
                value={hours.start_time}
                onChange={(start_time) => setRow(row, { start_time })}
              />
            </View>
            <View style={styles.time}>
              <TimeField
                label={t('screens.calendar.timesheet.end')}
                value={hours.end_time}
                onChange={(end_time) => setRow(row, { end_time })}
              />
            </View>
            {form.rows.length > 1 && (
              <View style={styles.remove}>
                <RoundButton
                  icon="close"
                  label={t('screens.calendar.timesheet.remove')}
                  onPress={() =>
                    setForm({ ...form, rows: form.rows.filter((_, place) => place !== row) })
                  }
                  size={36}
                />
              </View>
            )}
          </View>
        ))}
        <Button
          title={t('screens.calendar.timesheet.addRow')}
          icon="add"
          onPress={() => setForm({ ...form, rows: [...form.rows, NO_TIMES] })}
          kind="quiet"
        />
        <TextField
          label={t('screens.calendar.timesheet.note')}
          value={form.note}
          onChangeText={(note) => setForm({ ...form, note })}
          maxLength={2000}
        />
        <ErrorLine text={save.error} />
        <Button
          title={t('screens.calendar.timesheet.save')}
          onPress={() => save.run()}
          busy={save.isBusy}
        />
        <MonthExport month={month} onChange={setMonth} entries={monthEntries} />
      </SheetScroll>
    </Sheet>
  );
});

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  time: { flex: 1 },
  remove: { height: 48, justifyContent: 'center' },
});
