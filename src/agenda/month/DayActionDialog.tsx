import { useI18n } from '../../i18n';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { DialogCard } from '../../ui/layers/DialogCard';
import { useAction } from '../../ui/loading/useAction';
import { ListRow } from '../../ui/rows/ListRow';
import { useLastValue } from '../../ui/useLastValue';
import { formatDate, readDay } from '../agendaTime';
import { CalendarApi } from '../CalendarApi';
import { FULL_DAYS } from '../day/dayStatus';
import { checked } from '../state/answers';

type Props = {
  /** The day that was pressed for long; the dialog shows while there is one. */
  day: string | null;
  isBlocked: boolean;
  /** Blocked every week: a single day can't be freed. */
  isBlockedWeekday: boolean;
  onClose: () => void;
  onChanged: () => void;
  onNotes: (day: string) => void;
};

/** Blocks a day or frees it, or opens its notes. */
export function DayActionDialog({
  day,
  isBlocked,
  isBlockedWeekday,
  onClose,
  onChanged,
  onNotes,
}: Props) {
  const { t } = useI18n();
  const shown = useLastValue(day) ?? '';
  const failed = t('screens.calendar.availability.error');
  const toggle = useAction(async () => {
    const answer = await (isBlocked
      ? CalendarApi.removeBlockedDate(shown)
      : CalendarApi.addBlockedDate(shown, t('screens.calendar.dayActions.blockReason')));
    checked(answer, t, failed);
    onChanged();
    onClose();
  }, failed);
  const close = () => {
    toggle.clearError();
    onClose();
  };
  return (
    <DialogCard visible={!!day} onClose={close} title={formatDate(shown)}>
      {isBlockedWeekday ? (
        <ListRow
          icon="lock-closed-outline"
          title={t('screens.calendar.legend.hatch')}
          subtitle={t(FULL_DAYS[(new Date(readDay(shown)).getDay() + 6) % 7] ?? FULL_DAYS[0])}
        />
      ) : (
        <ListRow
          icon={isBlocked ? 'lock-open-outline' : 'lock-closed-outline'}
          title={t(
            isBlocked ? 'screens.calendar.dayActions.unblock' : 'screens.calendar.dayActions.block',
          )}
          subtitle={t('screens.calendar.dayActions.blockHint')}
          onPress={() => toggle.run()}
          disabled={toggle.isBusy}
        />
      )}
      <ErrorLine text={toggle.error} />
      <ListRow
        icon="create-outline"
        title={t('screens.calendar.dayActions.notes')}
        subtitle={t('screens.calendar.dayActions.notesHint')}
        onPress={() => {
          close();
          onNotes(shown);
        }}
      />
    </DialogCard>
  );
}
