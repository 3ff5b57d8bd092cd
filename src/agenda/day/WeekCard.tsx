import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { formatLongDay } from '../../ui/format/dates';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { getWeekDays, readDay } from '../agendaTime';
import type { Holidays } from '../holidays/useHolidays';
import type { Agenda } from '../state/useAgenda';
import { colorOfStatus, SHORT_DAYS, STATUS_TEXTS } from './dayStatus';
import { MonthBar } from './MonthBar';

type Props = Pick<Agenda, 'day' | 'month' | 'statuses' | 'goToDay' | 'moveWeek'> & {
  holidays: Holidays;
};

/** The week around the chosen day; each day shows whether it is free, booked or blocked. */
export const WeekCard = memo(function WeekCard({
  day,
  month,
  statuses,
  goToDay,
  moveWeek,
  holidays,
}: Props) {
  const styles = useWeekStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  return (
    <Card>
      <MonthBar month={month} onMove={moveWeek} by="week" />
      <View style={styles.strip}>
        {getWeekDays(day).map(({ dateStr, day: number }, place) => {
          const isSelected = dateStr === day;
          const status = statuses.get(dateStr);
          const isHoliday = holidays.index.has(dateStr);
          const facts = [
            formatLongDay(readDay(dateStr)),
            status && t(STATUS_TEXTS[status]),
            isHoliday && t('screens.calendar.legend.holiday'),
          ];
          return (
            <Pressable
              key={dateStr}
              onPress={() => goToDay(dateStr)}
              role="button"
              aria-label={facts.filter(Boolean).join(', ')}
              aria-current={isSelected ? 'date' : undefined}
              style={({ pressed }) => [
                styles.cell,
                isHoliday && styles.holiday,
                isSelected && styles.selected,
                pressed && styles.pressed,
              ]}
            >
              <Text style={[styles.name, isSelected && styles.onSelected]} numberOfLines={1}>
                {t(SHORT_DAYS[place] ?? SHORT_DAYS[0])}
              </Text>
              <Text style={[styles.number, isSelected && styles.onSelected]}>{number}</Text>
              <View
                style={[
                  styles.dot,
                  status && { backgroundColor: colorOfStatus(theme, status) },
                  status && isSelected && styles.ring,
                ]}
              />
            </Pressable>
          );
        })}
      </View>
    </Card>
  );
});

const createWeekStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    strip: { flexDirection: 'row', gap: spacing.xs },
    cell: {
      flex: 1,
      minHeight: 60,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    holiday: { borderColor: colors.warning },
    selected: { borderColor: colors.primary, backgroundColor: colors.primary },
    pressed: { opacity: 0.75 },
    name: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
    number: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.bold,
    },
    onSelected: { color: colors.textInverse },
    dot: { width: 8, height: 8, marginTop: 2, borderRadius: 4 },
    // Orange would drown in the blue.
    ring: { borderWidth: 1.5, borderColor: colors.textInverse },
  });

const useWeekStyles = makeStyles(createWeekStyles);
