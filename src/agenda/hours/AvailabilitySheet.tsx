import { memo, useState } from 'react';
import { Alert, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { deviceZone } from '../../platform/timeZone';
import { Button } from '../../ui/Button';
import { ChipRow } from '../../ui/ChipRow';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { Sheet } from '../../ui/layers/Sheet';
import { ContentState } from '../../ui/loading/ContentState';
import { useAction } from '../../ui/loading/useAction';
import { SectionCard } from '../../ui/rows/SectionCard';
import { SwitchRow } from '../../ui/rows/SwitchRow';
import { makeStyles, type Theme } from '../../ui/theme';
import { CalendarApi } from '../CalendarApi';
import { FULL_DAYS } from '../day/dayStatus';
import { checked } from '../state/answers';
import { SheetScroll } from '../state/SheetScroll';
import type { Agenda } from '../state/useAgenda';
import { typedTime } from '../time/typedTime';
import { BlockedDates } from './BlockedDates';
import { HoursRow } from './HoursRow';
import {
  addHours,
  changeHours,
  readWeek,
  removeHours,
  toggleBlocked,
  type Week,
  weekToSend,
} from './week';

type Props = Pick<Agenda, 'availability' | 'refreshHours'> & {
  visible: boolean;
  onClose: () => void;
};

/** The hours that others can book: a week to edit and save, and single days off. */
export const AvailabilitySheet = memo(function AvailabilitySheet({
  availability,
  refreshHours,
  visible,
  onClose,
}: Props) {
  const styles = useAvailabilityStyles();
  const { t } = useI18n();
  const [day, setDay] = useState(0);
  // What was edited, also while the sheet is closed; until then, what is stored.
  const [edited, setEdited] = useState<Week | null>(null);
  const week = edited ?? readWeek(availability.value);
  const rows = week.days[day] ?? [];

  const save = useAction(async () => {
    const sent = weekToSend(week);
    const times = week.days.flat().flatMap(({ start_time, end_time }) => [start_time, end_time]);
    if (times.some((time) => typedTime(time) === null))
      throw new Error(t('screens.calendar.timesheet.validationTimeFormat'));
    const slots = sent.slots.map((slot) => ({
      ...slot,
      start_time: typedTime(slot.start_time) ?? '',
      end_time: typedTime(slot.end_time) ?? '',
    }));
    const answer = await CalendarApi.saveAvailability({ ...sent, slots, timezone: deviceZone() });
    checked(answer, t, t('screens.calendar.availability.error'));
    refreshHours();
    Alert.alert(t('common.status.success'), t('screens.calendar.availability.saved'));
  }, t('screens.calendar.availability.error'));

  const edit = (next: Week) => {
    save.clearError();
    setEdited(next);
  };

  const content = () => {
    if (availability.isLoading) return <ContentState state="loading" />;
    // An empty week in its place would be saved over the stored one.
    if (availability.hasFailed && !edited)
      return (
        <ContentState
          state="failed"
          title={t('common.labels.loadFailed')}
          action={{
            title: t('common.labels.tryAgain'),
            icon: 'refresh',
            onPress: availability.reload,
          }}
        />
      );
    return (
      <SheetScroll>
        <View style={styles.days}>
          <ChipRow
            chips={FULL_DAYS.map((name, value) => ({ value, label: t(name) }))}
            selected={day}
            onSelect={setDay}
          />
        </View>
        <SectionCard>
          <SwitchRow
            label={t('screens.calendar.availability.blockDay')}
            isOn={week.blocked.includes(day)}
            onChange={() => edit(toggleBlocked(week, day))}
          />
        </SectionCard>
        {rows.length === 0 && (
          <Text style={styles.empty}>{t('screens.calendar.availability.noSlots')}</Text>
        )}
        {rows.map((hours, row) => (
          <HoursRow
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have nothing else of their own
            key={`${day} ${row}`}
            hours={hours}
            onChange={(change) => edit(changeHours(week, day, row, change))}
            onRemove={() => edit(removeHours(week, day, row))}
          />
        ))}
        <Button
          title={t('screens.calendar.availability.addSlot')}
          icon="add"
          onPress={() => edit(addHours(week, day))}
          kind="quiet"
        />
        <ErrorLine text={save.error} />
        <Button
          title={t('screens.calendar.availability.save')}
          onPress={() => save.run()}
          busy={save.isBusy}
        />
        <BlockedDates dates={availability.value.blocked_dates ?? []} onChanged={refreshHours} />
      </SheetScroll>
    );
  };

  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      icon="time-outline"
      title={t('screens.calendar.availability.title')}
      isTall
    >
      {content()}
    </Sheet>
  );
});

const createAvailabilityStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    // The chips scroll up to the sheet's edges.
    days: { marginHorizontal: -spacing.lg },
    empty: { color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
  });

const useAvailabilityStyles = makeStyles(createAvailabilityStyles);
