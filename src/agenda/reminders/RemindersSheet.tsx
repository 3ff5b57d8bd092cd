import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { deviceZone } from '../../platform/timeZone';
import type { CalendarReminder } from '../../server/contracts/calendar';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { Sheet } from '../../ui/layers/Sheet';
import { useAction } from '../../ui/loading/useAction';
import { RoundButton } from '../../ui/RoundButton';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { formatDate } from '../agendaTime';
import { CalendarApi } from '../CalendarApi';
import { leadText } from '../day/focus';
import { checked } from '../state/answers';
import { LoadedList } from '../state/LoadedList';
import { SheetScroll } from '../state/SheetScroll';
import type { Loaded } from '../state/useLoader';
import { type ReminderDraft, ReminderForm } from './ReminderForm';

const NEW: ReminderDraft = { id: null, time: '', note: '', lead: 10 };

type Props = {
  visible: boolean;
  onClose: () => void;
  day: string;
  reminders: Loaded<CalendarReminder[]>;
};

/** What the person wants to be reminded of on the chosen day, on their own clock. */
export const RemindersSheet = memo(function RemindersSheet({
  visible,
  onClose,
  day,
  reminders,
}: Props) {
  const { t, language } = useI18n();
  const [isOpen, setOpen] = useState(false);
  const [draft, setDraft] = useState({ ...NEW, day });
  const failed = t('screens.calendar.reminders.error');
  const startAnew = () => {
    setOpen(false);
    setDraft({ ...NEW, day });
  };
  /** What was typed for a new one is there when the form opens again. */
  const close = () => (draft.id ? startAnew() : setOpen(false));
  // A change would move the reminder to the day that was chosen meanwhile.
  if (draft.day !== day) {
    if (draft.id) startAnew();
    else setDraft({ ...draft, day });
  }

  const save = useAction(async () => {
    const { id, time, note, lead } = draft;
    if (!time || !note.trim()) throw new Error(t('screens.calendar.reminders.validation'));
    const sent = {
      date: day,
      time,
      note: note.trim(),
      offset_min: lead,
      timezone: deviceZone(),
      lang: language,
    };
    const answer = await (id
      ? CalendarApi.updateReminder({ id, ...sent })
      : CalendarApi.createReminder(sent));
    checked(answer, t, failed);
    startAnew();
    reminders.reload();
  }, failed);

  const remove = useAction(async (id: number) => {
    checked(await CalendarApi.deleteReminder(id), t, failed);
    if (draft.id === id) startAnew();
    reminders.reload();
  }, failed);

  const edit = ({ id, reminder_time, note, reminder_offset_min: lead }: CalendarReminder) => {
    save.clearError();
    setDraft({ id, time: reminder_time.slice(0, 5), note, lead, day });
    setOpen(true);
  };

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      icon="alarm-outline"
      title={`${t('screens.calendar.reminders.title')} · ${formatDate(day)}`}
      isTall
    >
      <SheetScroll>
        <LoadedList list={reminders} empty={t('screens.calendar.reminders.empty')}>
          {(list) => (
            <SectionCard>
              {list.map((reminder) => (
                <ListRow
                  key={reminder.id}
                  title={`${reminder.reminder_time.slice(0, 5)}  ${reminder.note}`}
                  subtitle={leadText(t, reminder)}
                  action={
                    <View style={styles.buttons}>
                      <RoundButton
                        icon="pencil"
                        label={`${t('screens.calendar.timesheet.edit')}: ${reminder.note}`}
                        onPress={() => edit(reminder)}
                        size={36}
                      />
                      <RoundButton
                        icon="trash-outline"
                        label={`${t('screens.calendar.timesheet.delete')}: ${reminder.note}`}
                        onPress={() => remove.run(reminder.id)}
                        size={36}
                      />
                    </View>
                  }
                />
              ))}
            </SectionCard>
          )}
        </LoadedList>
        <ErrorLine text={remove.error} />
        {isOpen ? (
          <ReminderForm
            draft={draft}
            onChange={(next) => setDraft({ ...next, day })}
            save={save}
            onClose={close}
          />
        ) : (
          <Button
            title={t('screens.calendar.reminders.add')}
            icon="add"
            onPress={() => setOpen(true)}
          />
        )}
      </SheetScroll>
    </Sheet>
  );
});

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: 12 } });
