import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CalendarReminder } from '../../server/contracts/calendar.ts';
import { Icon } from '../../ui/icons/Icon';
import { Layer } from '../../ui/layers/Layer';
import { makeStyles, type Theme } from '../../ui/theme';
import { formatReminderDate } from './reminderQueue';

type Props = { reminder: CalendarReminder; onClose: () => void };

/** A due reminder as a card; only its button and the back action close it. */
export function ReminderToast({ reminder, onClose }: Props) {
  const styles = useReminderToastStyles();
  const { t } = useI18n();
  const date = formatReminderDate(reminder.reminder_date);
  const title = t('screens.calendar.reminders.toastTitle');
  return (
    <Layer visible onClose={onClose} label={title}>
      <View style={styles.layer}>
        <View style={styles.card}>
          <View style={styles.header}>
            <Icon name="notifications" size={22} style={styles.accent} />
            <Text style={[styles.title, styles.accent]} role="heading">
              {title}
            </Text>
          </View>
          <Text style={styles.text}>
            {`${date} ${t('screens.calendar.reminders.toastAt')} ${reminder.reminder_time}`}
          </Text>
          <Text style={styles.note} numberOfLines={3}>
            {reminder.note || t('screens.calendar.reminders.toastEmptyNote')}
          </Text>
          <Pressable
            style={({ pressed }) => [styles.button, pressed && styles.pressed]}
            onPress={onClose}
            role="button"
          >
            <Text style={styles.label}>{t('screens.calendar.reminders.toastClose')}</Text>
          </Pressable>
        </View>
      </View>
    </Layer>
  );
}

const createReminderToastStyles = ({
  colors,
  spacing,
  fontSize,
  fontWeight,
  borderRadius,
  shadows,
}: Theme) =>
  StyleSheet.create({
    layer: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      padding: spacing.xl,
      backgroundColor: colors.bgOverlay,
    },
    card: {
      width: '100%',
      maxWidth: 380,
      padding: spacing.xl,
      gap: spacing.md,
      borderRadius: borderRadius.xl,
      borderWidth: 1,
      borderColor: colors.primary,
      backgroundColor: colors.bgCard,
      ...shadows.xl,
    },
    header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { fontSize: fontSize.lg, fontWeight: fontWeight.bold },
    accent: { color: colors.primary },
    text: { color: colors.text, fontSize: fontSize.md },
    note: { color: colors.text, fontSize: fontSize.base, lineHeight: 23 },
    button: {
      minHeight: 48,
      marginTop: spacing.sm,
      borderRadius: borderRadius.lg,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.primary,
    },
    pressed: { opacity: 0.8 },
    label: { color: colors.black, fontSize: fontSize.base, fontWeight: fontWeight.semibold },
  });

const useReminderToastStyles = makeStyles(createReminderToastStyles);
