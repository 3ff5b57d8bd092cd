import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { WeeklyAvailability } from '../../server/contracts/calendar';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { useAction } from '../../ui/loading/useAction';
import { ListRow } from '../../ui/rows/ListRow';
import { SectionCard } from '../../ui/rows/SectionCard';
import { TextField } from '../../ui/TextField';
import { formatDate } from '../agendaTime';
import { CalendarApi } from '../CalendarApi';
import { checked } from '../state/answers';

type Props = { dates: WeeklyAvailability['blocked_dates']; onChanged: () => void };

/** Single days on which nobody can book; each is kept at once. */
export function BlockedDates({ dates, onChanged }: Props) {
  const { t } = useI18n();
  const [date, setDate] = useState('');
  const [reason, setReason] = useState('');
  const failed = t('screens.calendar.availability.error');

  const add = useAction(async () => {
    if (!date.trim()) return;
    checked(await CalendarApi.addBlockedDate(date.trim(), reason.trim()), t, failed);
    setDate('');
    setReason('');
    onChanged();
  }, failed);
  const remove = useAction(async (day: string) => {
    checked(await CalendarApi.removeBlockedDate(day), t, failed);
    onChanged();
  }, failed);

  return (
    <>
      <SectionCard title={t('screens.calendar.availability.blockedDates')} icon="ban-outline">
        {dates.length === 0 && <ListRow title={t('screens.calendar.availability.noBlocked')} />}
        {dates.map(({ blocked_date, reason: why }) => (
          <ListRow
            key={blocked_date}
            title={formatDate(blocked_date)}
            subtitle={why}
            action={
              <Button
                title={t('screens.calendar.availability.remove')}
                label={`${t('screens.calendar.availability.remove')} ${formatDate(blocked_date)}`}
                onPress={() => remove.run(blocked_date)}
                kind="quiet"
                isSmall
              />
            }
          />
        ))}
      </SectionCard>
      <ErrorLine text={remove.error} />
      <View style={styles.fields}>
        <View style={styles.field}>
          <TextField
            label={t('screens.calendar.timesheet.exportDate')}
            placeholder={t('screens.calendar.availability.datePlaceholder')}
            value={date}
            onChangeText={(text) => {
              setDate(text);
              add.clearError();
            }}
            maxLength={10}
          />
        </View>
        <View style={styles.field}>
          <TextField
            label={t('screens.calendar.availability.reasonPlaceholder')}
            value={reason}
            onChangeText={setReason}
            maxLength={200}
          />
        </View>
      </View>
      <ErrorLine text={add.error} />
      <Button
        title={t('screens.calendar.availability.addBlockedDate')}
        onPress={() => add.run()}
        kind="quiet"
        busy={add.isBusy}
        disabled={!date.trim()}
      />
    </>
  );
}

const styles = StyleSheet.create({
  fields: { flexDirection: 'row', gap: 12 },
  field: { flex: 1 },
});
