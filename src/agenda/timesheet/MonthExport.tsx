import { Alert, StyleSheet, Text } from 'react-native';
import { useI18n } from '../../i18n';
import { keepPaper } from '../../platform/paper';
import type { TimesheetEntry } from '../../server/contracts/calendar';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { useAction } from '../../ui/loading/useAction';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme } from '../../ui/theme';
import { THEME_REGISTRY } from '../../ui/theme/packs';
import { readDay } from '../agendaTime';
import { monthLabel } from '../day/MonthBar';
import type { Loaded } from '../state/useLoader';
import { timesheetPaper, totalOf } from './timesheet';

type Props = {
  /** As it is typed: "2027-01". */
  month: string;
  onChange: (month: string) => void;
  entries: Loaded<TimesheetEntry[]>;
};

export const isMonth = (text: string) =>
  /^\d{4}-\d{2}$/.test(text) && !Number.isNaN(readDay(`${text}-01`));

/** A month's total, and its hours as a PDF. */
export function MonthExport({ month, onChange, entries }: Props) {
  const styles = useMonthExportStyles();
  const { t, language } = useI18n();
  const label = monthLabel(month, language);
  const total = t('screens.calendar.timesheet.monthTotal', { total: totalOf(entries.value) });

  const save = useAction(async () => {
    // What isn't a month doesn't become a file's name either.
    if (!isMonth(month)) throw new Error(t('screens.calendar.timesheet.validationDate'));
    if (!entries.value.length) throw new Error(t('screens.calendar.timesheet.empty'));
    // White paper needs the logo of the light theme.
    const logo = THEME_REGISTRY.clair.logos.login as number;
    let path: string;
    try {
      const paper = timesheetPaper(t, entries.value, label, logo);
      path = await keepPaper(paper, `timesheet_${month}.pdf`);
    } catch (error) {
      console.error('[Timesheet] not exported:', error);
      throw new Error(t('screens.calendar.timesheet.exportError'));
    }
    Alert.alert(
      t('common.status.success'),
      t('screens.calendar.timesheet.exportSuccess', { path }),
    );
  });
  return (
    <>
      <TextField
        label={t('screens.calendar.timesheet.month')}
        placeholder="YYYY-MM"
        value={month}
        onChangeText={(text) => {
          save.clearError();
          onChange(text);
        }}
        maxLength={7}
      />
      {isMonth(month) && !entries.isLoading && (
        <Text style={styles.total}>{`${label} · ${total}`}</Text>
      )}
      <ErrorLine text={save.error} />
      <Button
        title={t('screens.calendar.timesheet.export')}
        icon="download-outline"
        onPress={() => save.run()}
        kind="quiet"
        busy={save.isBusy}
        disabled={entries.isLoading}
      />
    </>
  );
}

const createMonthExportStyles = ({ colors, fontSize }: Theme) =>
  StyleSheet.create({
    total: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontVariant: ['tabular-nums'],
    },
  });

const useMonthExportStyles = makeStyles(createMonthExportStyles);
