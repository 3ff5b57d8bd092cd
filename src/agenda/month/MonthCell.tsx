import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { formatLongDay } from '../../ui/format/dates';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { readDay } from '../agendaTime';
import { colorOfStatus, STATUS_TEXTS } from '../day/dayStatus';
import type { DayStatus } from '../state/useAgenda';
import type { AppointmentIcon } from './monthGrid';

type Props = {
  dateStr: string;
  day: number;
  isToday: boolean;
  isSelected: boolean;
  isHoliday: boolean;
  hasReminder: boolean;
  status: DayStatus | undefined;
  icon: AppointmentIcon | undefined;
  count: number;
  onPress: (day: string) => void;
  onLongPress: (day: string) => void;
};

/** A day of the month; it is drawn anew only when something about it has changed. */
export const MonthCell = memo(function MonthCell({
  dateStr,
  day,
  isToday,
  isSelected,
  isHoliday,
  hasReminder,
  status,
  icon,
  count,
  onPress,
  onLongPress,
}: Props) {
  const styles = useMonthCellStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const { primary, textInverse } = theme.colors;
  const mark = isSelected ? textInverse : primary;
  const facts = [
    formatLongDay(readDay(dateStr)),
    status && t(STATUS_TEXTS[status]),
    count > 0 && `${t('screens.calendar.appointments.title')}: ${count}`,
    isHoliday && t('screens.calendar.legend.holiday'),
    hasReminder && t('screens.calendar.legend.reminder'),
  ];
  return (
    <Pressable
      onPress={() => onPress(dateStr)}
      onLongPress={() => onLongPress(dateStr)}
      delayLongPress={400}
      role="button"
      aria-label={facts.filter(Boolean).join(', ')}
      aria-current={isSelected ? 'date' : undefined}
      style={({ pressed }) => [
        styles.cell,
        isToday && styles.today,
        isHoliday && !isSelected && styles.holiday,
        isSelected && styles.selected,
        pressed && styles.pressed,
      ]}
    >
      {status === 'blocked' && <View style={styles.hatch} />}
      <Text style={[styles.day, isSelected && styles.onSelected]}>{day}</Text>
      <View
        style={[
          styles.dot,
          status && { backgroundColor: colorOfStatus(theme, status) },
          status && isSelected && styles.ring,
        ]}
      />
      {isHoliday && count < 2 && (
        <View style={styles.star}>
          <Icon name="star" size={11} color={mark} />
        </View>
      )}
      {hasReminder && <View style={[styles.triangle, { borderBottomColor: mark }]} />}
      {icon && (
        <View style={styles.type}>
          <Icon name={icon} size={11} color={mark} />
        </View>
      )}
      {count > 1 && (
        <View style={[styles.badge, { backgroundColor: mark }]}>
          <Text style={[styles.count, isSelected && { color: primary }]}>{`+${count - 1}`}</Text>
        </View>
      )}
    </Pressable>
  );
});

/** A day of the month before or after. */
export const OtherDay = memo(function OtherDay({ day }: { day: number }) {
  const styles = useMonthCellStyles();
  return (
    <View style={[styles.cell, styles.muted]} aria-hidden>
      <Text style={styles.day}>{day}</Text>
      <View style={styles.dot} />
    </View>
  );
});

const createMonthCellStyles = ({ colors, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    cell: {
      flex: 1,
      margin: 2,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: 'transparent',
      overflow: 'hidden',
    },
    muted: { opacity: 0.35 },
    today: { borderColor: colors.primary, backgroundColor: colors.primaryAlpha(0.08) },
    holiday: { borderColor: colors.primaryAlpha(0.4), backgroundColor: colors.primaryAlpha(0.12) },
    selected: { borderColor: colors.primary, backgroundColor: colors.primary },
    pressed: { opacity: 0.75 },
    hatch: {
      ...StyleSheet.absoluteFill,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: colors.errorAlpha(0.5),
    },
    day: { color: colors.text, fontSize: fontSize.md, lineHeight: 18 },
    onSelected: { color: colors.textInverse, fontWeight: fontWeight.bold },
    dot: { width: 7, height: 7, marginTop: 2, borderRadius: 4 },
    ring: { borderWidth: 1, borderColor: colors.textInverse },
    star: { position: 'absolute', top: 2, right: 3 },
    triangle: {
      position: 'absolute',
      top: 3,
      left: 4,
      borderLeftWidth: 4,
      borderRightWidth: 4,
      borderBottomWidth: 6,
      borderLeftColor: 'transparent',
      borderRightColor: 'transparent',
    },
    type: { position: 'absolute', right: 3, bottom: 2 },
    badge: {
      position: 'absolute',
      top: 2,
      right: 2,
      paddingHorizontal: 3,
      borderRadius: 8,
    },
    count: {
      color: colors.textInverse,
      fontSize: 10,
      lineHeight: 13,
      fontWeight: fontWeight.semibold,
    },
  });

const useMonthCellStyles = makeStyles(createMonthCellStyles);
