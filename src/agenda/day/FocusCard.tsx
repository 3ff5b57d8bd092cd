import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon } from '../../ui/icons/Icon';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { formatDate } from '../agendaTime';
import type { Holidays } from '../holidays/useHolidays';
import type { DayLoads } from '../state/useAgenda';
import { focusOf } from './focus';
import { HolidayNote } from './HolidayNote';

type Props = DayLoads & { day: string; today: string; holidays: Holidays };

/** The day at a glance. */
export const FocusCard = memo(function FocusCard({
  day,
  today,
  holidays,
  slots,
  appointments,
  reminders,
}: Props) {
  const styles = useFocusStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const { label, title, meta } = focusOf(t, {
    day,
    today,
    appointments: appointments.value,
    reminders: reminders.value,
  });
  const counters = [
    [t('screens.calendar.labels.dayAppointments'), appointments],
    [t('screens.calendar.reminders.title'), reminders],
    [t('screens.calendar.labels.slots'), slots],
  ] as const;
  return (
    <Card>
      <View style={styles.head}>
        <Icon name="calendar-outline" size={20} color={theme.colors.primary} />
        <Text style={styles.heading} role="heading" aria-level={2}>
          {t('screens.calendar.title')}
        </Text>
        <View style={styles.pill}>
          <Text style={styles.pillText}>{formatDate(day)}</Text>
        </View>
      </View>
      <View style={styles.summary}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.title} numberOfLines={2}>
          {title || '-'}
        </Text>
        {!!meta && (
          <Text style={styles.meta} numberOfLines={1}>
            {meta}
          </Text>
        )}
      </View>
      <HolidayNote day={day} holidays={holidays} />
      <View style={styles.counters}>
        {counters.map(([name, { value, isLoading }]) => (
          <View key={name} style={styles.counter}>
            <Text style={styles.count}>{isLoading ? ' ' : value.length}</Text>
            <Text style={styles.counterLabel} numberOfLines={2}>
              {name}
            </Text>
          </View>
        ))}
      </View>
    </Card>
  );
});

const createFocusStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    heading: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    pill: {
      paddingHorizontal: spacing.md,
      paddingVertical: 6,
      borderRadius: borderRadius.full,
      backgroundColor: colors.primaryAlpha(0.14),
    },
    pillText: {
      color: colors.primary,
      fontSize: fontSize.sm,
      lineHeight: 16,
      fontWeight: fontWeight.semibold,
    },
    summary: { gap: 2 },
    label: {
      color: colors.textSecondary,
      fontSize: fontSize.sm,
      lineHeight: 16,
      letterSpacing: 0.8,
      textTransform: 'uppercase',
    },
    title: {
      color: colors.text,
      fontSize: fontSize.xl,
      lineHeight: 26,
      fontWeight: fontWeight.bold,
    },
    meta: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontVariant: ['tabular-nums'],
    },
    counters: { flexDirection: 'row', gap: spacing.sm },
    counter: {
      flex: 1,
      alignItems: 'center',
      paddingHorizontal: spacing.xs,
      paddingVertical: spacing.sm,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.bgSoft,
    },
    count: {
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    counterLabel: {
      color: colors.textMuted,
      fontSize: fontSize.sm,
      lineHeight: 16,
      textAlign: 'center',
    },
  });

const useFocusStyles = makeStyles(createFocusStyles);
