import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { CalendarAppointment } from '../../server/contracts/calendar';
import { Icon } from '../../ui/icons/Icon';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { otherSide } from '../booking/AppointmentRow';
import { spanText } from '../day/focus';
import { isOwnNote } from './dayNotes';

type Props = {
  /** When the half-hour begins. */
  time: string;
  entry: CalendarAppointment | undefined;
  /** Stands in place of a free half-hour. */
  editor: ReactNode;
  onWrite: () => void;
  onDelete: (entry: CalendarAppointment) => void;
};

/** Half an hour of a day: free, with a note of one's own, or booked by somebody. */
export function NoteRow({ time, entry, editor, onWrite, onDelete }: Props) {
  const styles = useNoteStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const content = () => {
    if (entry) return <Filled entry={entry} onDelete={onDelete} />;
    if (editor) return editor;
    return (
      <Pressable
        onPress={onWrite}
        role="button"
        aria-label={`${time} ${t('screens.calendar.dayNotes.free')}`}
        style={({ pressed }) => [styles.free, pressed && styles.pressed]}
      >
        <Text style={styles.freeText}>{t('screens.calendar.dayNotes.free')}</Text>
        <Icon name="pencil" size={16} color={theme.colors.primary} />
      </Pressable>
    );
  };
  return (
    <View style={styles.row}>
      <Text style={styles.time}>{time}</Text>
      {content()}
    </View>
  );
}

function Filled({ entry, onDelete }: { entry: CalendarAppointment } & Pick<Props, 'onDelete'>) {
  const styles = useNoteStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const isOwn = isOwnNote(entry);
  const { titre, description, visitor_email, participant_count } = entry;
  const name = otherSide(entry);
  const people = participant_count ? ` · ${participant_count}` : '';
  const facts = isOwn
    ? []
    : ([
        ['person-outline', name],
        ['mail-outline', visitor_email === name ? '' : visitor_email],
        ['time-outline', `${spanText(entry)}${people}`],
        ['document-text-outline', description],
      ] as const);
  return (
    <View style={[styles.filled, !isOwn && styles.booked]}>
      <Icon
        name={isOwn ? 'document-text-outline' : 'people-outline'}
        size={18}
        color={theme.colors.primary}
      />
      <View style={styles.texts}>
        <Text style={styles.title} numberOfLines={2}>
          {titre}
        </Text>
        {facts.map(
          ([icon, text]) =>
            !!text && (
              <View key={icon} style={styles.fact}>
                <Icon name={icon} size={13} color={theme.colors.textSecondary} />
                <Text style={styles.factText} numberOfLines={3}>
                  {text}
                </Text>
              </View>
            ),
        )}
      </View>
      {isOwn && (
        <RoundButton
          icon="trash-outline"
          label={`${t('common.buttons.delete')}: ${titre}`}
          onPress={() => onDelete(entry)}
          size={36}
        />
      )}
    </View>
  );
}

const createNoteStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 52,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      paddingHorizontal: spacing.md,
      paddingVertical: 4,
      borderRadius: borderRadius.lg,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    time: {
      width: 44,
      color: colors.text,
      fontSize: fontSize.md,
      fontWeight: fontWeight.bold,
      fontVariant: ['tabular-nums'],
    },
    free: {
      flex: 1,
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingRight: spacing.sm,
    },
    freeText: { color: colors.textSecondary, fontSize: fontSize.md },
    pressed: { opacity: 0.75 },
    filled: {
      flex: 1,
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      paddingHorizontal: spacing.sm,
      paddingVertical: 4,
      borderRadius: borderRadius.md,
      backgroundColor: colors.primaryAlpha(0.1),
    },
    booked: { alignItems: 'flex-start', paddingVertical: spacing.sm },
    texts: { flex: 1, minWidth: 0, gap: 2 },
    title: {
      color: colors.text,
      fontSize: fontSize.md,
      lineHeight: 19,
      fontWeight: fontWeight.semibold,
    },
    fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    factText: { flex: 1, color: colors.textMuted, fontSize: fontSize.sm, lineHeight: 17 },
  });

const useNoteStyles = makeStyles(createNoteStyles);
