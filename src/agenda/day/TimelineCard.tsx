import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CalendarAppointment } from '../../server/contracts/calendar';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { utcToLocalTime } from '../agendaTime';
import { LoadedList } from '../state/LoadedList';
import type { Loaded } from '../state/useLoader';
import { spanText } from './focus';
import { JoinButton } from './JoinButton';
import type { OpenSheet } from './sheets';

type Props = { appointments: Loaded<CalendarAppointment[]>; openSheet: OpenSheet };

/** The day's appointments in their order. */
export const TimelineCard = memo(function TimelineCard({ appointments, openSheet }: Props) {
  const styles = useTimelineStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  return (
    <Card>
      <View style={styles.head}>
        <Text style={styles.heading} role="heading" aria-level={2}>
          {t('screens.calendar.labels.dayAppointments')}
        </Text>
        <Pressable
          onPress={() => openSheet('appointments')}
          role="button"
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text style={styles.linkText}>{t('screens.calendar.appointments.title')}</Text>
          <Icon name="chevron-forward" size={16} color={theme.colors.primary} />
        </Pressable>
      </View>
      <View>
        <LoadedList list={appointments} empty={t('screens.calendar.labels.noAppointments')}>
          {(list) =>
            list.map((appointment, place) => (
              <View
                key={appointment.id_evenement}
                style={[styles.row, place > 0 && styles.ruled]}
                testID="appointment"
              >
                <Text style={styles.time}>
                  {utcToLocalTime(appointment.date_jour, appointment.heure_debut)}
                </Text>
                <View style={styles.texts}>
                  <Text style={styles.title} numberOfLines={2}>
                    {appointment.titre}
                  </Text>
                  <Text style={styles.span}>{spanText(appointment)}</Text>
                </View>
                <JoinButton appointment={appointment} />
              </View>
            ))
          }
        </LoadedList>
      </View>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button
            title={t('screens.calendar.labels.slots')}
            onPress={() => openSheet('slots')}
            kind="quiet"
          />
        </View>
        <View style={styles.button}>
          <Button
            title={t('screens.calendar.availability.title')}
            onPress={() => openSheet('availability')}
            kind="quiet"
          />
        </View>
      </View>
    </Card>
  );
});

const createTimelineStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    head: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: spacing.sm },
    heading: {
      flexGrow: 1,
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.bold,
    },
    link: {
      minHeight: 44,
      marginVertical: -10,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 2,
    },
    linkText: {
      color: colors.primary,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
    },
    pressed: { opacity: 0.75 },
    row: {
      minHeight: 60,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingVertical: spacing.sm,
    },
    ruled: { borderTopWidth: 1, borderTopColor: colors.hairline },
    time: {
      minWidth: 44,
      color: colors.textMuted,
      fontSize: fontSize.sm,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    texts: { flex: 1, minWidth: 0 },
    title: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    span: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 19,
      fontVariant: ['tabular-nums'],
    },
    buttons: { flexDirection: 'row', gap: spacing.sm },
    button: { flex: 1 },
  });

const useTimelineStyles = makeStyles(createTimelineStyles);
