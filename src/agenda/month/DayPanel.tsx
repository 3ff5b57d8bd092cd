import { memo, type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Icon, type IconName } from '../../ui/icons/Icon';
import { RoundButton } from '../../ui/RoundButton';
import { ListRow } from '../../ui/rows/ListRow';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { type DaySlot, formatDate, slotsWithoutAppointments } from '../agendaTime';
import { slotText } from '../booking/SlotsSheet';
import { leadText, spanText } from '../day/focus';
import { LoadedList } from '../state/LoadedList';
import type { DayLoads } from '../state/useAgenda';

type Section = 'slots' | 'appointments' | 'reminders';

type Props = DayLoads & {
  day: string;
  onBook: (slot: DaySlot) => void;
  onLegend: () => void;
  /** What a long press on the day opens. */
  onActions: (day: string) => void;
};

/** The chosen day under the month, one part of it open at a time. */
export const DayPanel = memo(function DayPanel({
  day,
  slots,
  appointments,
  reminders,
  onBook,
  onLegend,
  onActions,
}: Props) {
  const styles = useDayPanelStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const [open, setOpen] = useState<Section | null>('appointments');
  const free = { ...slots, value: slotsWithoutAppointments(slots.value, appointments.value) };

  const section = (name: Section, icon: IconName, title: string, content: () => ReactNode) => (
    <View style={styles.section}>
      <Pressable
        onPress={() => setOpen(open === name ? null : name)}
        role="button"
        aria-expanded={open === name}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <View style={styles.tile}>
          <Icon name={icon} size={18} color={theme.colors.primary} />
        </View>
        <Text style={styles.title}>{title}</Text>
        <Icon
          name={open === name ? 'chevron-up' : 'chevron-down'}
          size={20}
          color={theme.colors.textSecondary}
        />
      </Pressable>
      {open === name && content()}
    </View>
  );

  return (
    <View style={styles.panel}>
      <View style={styles.dateLine}>
        <Text style={styles.date} role="heading" aria-level={2}>
          {formatDate(day)}
        </Text>
        <Pressable
          onPress={onLegend}
          role="button"
          style={({ pressed }) => [styles.legend, pressed && styles.pressed]}
        >
          <Icon name="information-circle-outline" size={18} color={theme.colors.primary} />
          <Text style={styles.legendText}>{t('screens.calendar.legend.title')}</Text>
        </Pressable>
        <RoundButton
          icon="ellipsis-horizontal"
          label={`${t('screens.calendar.dayActions.block')}, ${t('screens.calendar.dayActions.notes')}`}
          onPress={() => onActions(day)}
          size={36}
        />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        {section('slots', 'grid-outline', t('screens.calendar.labels.slots'), () => (
          <LoadedList list={free} empty={t('screens.calendar.labels.noSlots')}>
            {(list) => (
              <View style={styles.slots}>
                {list.map((slot) => (
                  <Pressable
                    key={`${slot.date} ${slot.start}`}
                    onPress={() => onBook(slot)}
                    role="button"
                    style={({ pressed }) => [styles.slot, pressed && styles.pressed]}
                  >
                    <Text style={styles.slotTime}>{slotText(slot)}</Text>
                    <Text style={styles.book}>{t('screens.calendar.labels.book')}</Text>
                  </Pressable>
                ))}
              </View>
            )}
          </LoadedList>
        ))}
        {section(
          'appointments',
          'people-outline',
          t('screens.calendar.labels.dayAppointments'),
          () => (
            <LoadedList list={appointments} empty={t('screens.calendar.labels.noAppointments')}>
              {(list) =>
                list.map((one) => (
                  <ListRow key={one.id_evenement} title={one.titre} subtitle={spanText(one)} />
                ))
              }
            </LoadedList>
          ),
        )}
        {section(
          'reminders',
          'notifications-outline',
          t('screens.calendar.reminders.title'),
          () => (
            <LoadedList list={reminders} empty={t('screens.calendar.reminders.empty')}>
              {(list) =>
                list.map((one) => (
                  <ListRow
                    key={one.id}
                    title={`${one.reminder_time.slice(0, 5)} - ${one.note}`}
                    subtitle={leadText(t, one)}
                  />
                ))
              }
            </LoadedList>
          ),
        )}
      </ScrollView>
    </View>
  );
});

const createDayPanelStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    panel: {
      flex: 1,
      borderTopLeftRadius: borderRadius.xxl,
      borderTopRightRadius: borderRadius.xxl,
      borderWidth: 1,
      borderBottomWidth: 0,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    dateLine: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.lg,
      paddingTop: spacing.sm,
    },
    date: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.bold,
    },
    legend: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
    legendText: {
      color: colors.primary,
      fontSize: fontSize.md,
      fontWeight: fontWeight.semibold,
    },
    content: { paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
    section: { borderBottomWidth: 1, borderBottomColor: colors.hairline, paddingBottom: 2 },
    head: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    pressed: { opacity: 0.75 },
    tile: {
      width: 32,
      height: 32,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 9,
      backgroundColor: colors.primaryAlpha(0.14),
    },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    slots: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm, paddingBottom: spacing.md },
    slot: {
      minHeight: 48,
      flexGrow: 1,
      flexBasis: 150,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.surface2,
    },
    slotTime: {
      color: colors.text,
      fontSize: fontSize.md,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    book: { color: colors.primary, fontSize: fontSize.md, fontWeight: fontWeight.semibold },
  });

const useDayPanelStyles = makeStyles(createDayPanelStyles);
