import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { useCardStyles } from '../../ui/rows/Card';
import { makeStyles, type Theme } from '../../ui/theme';
import { SHORT_DAYS } from '../day/dayStatus';
import { MonthBar } from '../day/MonthBar';
import type { Holidays } from '../holidays/useHolidays';
import type { Agenda } from '../state/useAgenda';
import { MonthCell, OtherDay } from './MonthCell';
import { buildMonthGrid, getAppointmentIcon } from './monthGrid';

type Props = Pick<Agenda, 'day' | 'today' | 'month' | 'moveMonth' | 'statuses' | 'byDay'> & {
  holidays: Holidays;
  /** Reminders are known of the chosen day alone. */
  hasReminders: boolean;
  onPress: (day: string) => void;
  onLongPress: (day: string) => void;
};

export const MonthGrid = memo(function MonthGrid({
  day: selected,
  today,
  month,
  moveMonth,
  statuses,
  byDay,
  holidays,
  hasReminders,
  onPress,
  onLongPress,
}: Props) {
  const card = useCardStyles();
  const styles = useMonthGridStyles();
  const { t } = useI18n();
  const cells = buildMonthGrid(month);
  const weeks = Array.from({ length: cells.length / 7 }, (_, week) =>
    cells.slice(week * 7, week * 7 + 7),
  );
  return (
    <View style={[card.surface, styles.card]}>
      <MonthBar month={month} onMove={moveMonth} by="month" />
      <View style={styles.names}>
        {SHORT_DAYS.map((name) => (
          <Text key={name} style={styles.name} numberOfLines={1}>
            {t(name)}
          </Text>
        ))}
      </View>
      {weeks.map((week, place) => (
        // Weeks keep their places, so that moving a month changes cells instead of making new ones.
        // biome-ignore lint/suspicious/noArrayIndexKey: that is what they are
        <View key={place} style={styles.week}>
          {week.map(({ day, dateStr }, column) => {
            if (!dateStr)
              return (
                // biome-ignore lint/suspicious/noArrayIndexKey: see above
                <OtherDay key={column} day={day} />
              );
            const appointments = byDay.get(dateStr);
            return (
              <MonthCell
                // biome-ignore lint/suspicious/noArrayIndexKey: see above
                key={column}
                dateStr={dateStr}
                day={day}
                isToday={dateStr === today}
                isSelected={dateStr === selected}
                isHoliday={holidays.index.has(dateStr)}
                hasReminder={dateStr === selected && hasReminders}
                status={statuses.get(dateStr)}
                icon={getAppointmentIcon(appointments)}
                count={appointments?.length ?? 0}
                onPress={onPress}
                onLongPress={onLongPress}
              />
            );
          })}
        </View>
      ))}
    </View>
  );
});

const createMonthGridStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    card: { flex: 1, padding: spacing.sm },
    names: { flexDirection: 'row', paddingVertical: 6 },
    name: {
      flex: 1,
      color: colors.textSecondary,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
      textAlign: 'center',
      textTransform: 'uppercase',
    },
    week: { flex: 1, flexDirection: 'row' },
  });

const useMonthGridStyles = makeStyles(createMonthGridStyles);
