import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { ContentState } from '../../ui/loading/ContentState';
import { Track } from '../../ui/rows/SwitchRow';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { useLastValue } from '../../ui/useLastValue';
import { formatDate } from '../agendaTime';
import { FullLayer } from '../state/FullLayer';
import { dayNoteCells, entryIn } from './dayNotes';
import { NoteEditor } from './NoteEditor';
import { NoteRow } from './NoteRow';
import { useDayNotes } from './useDayNotes';

type Props = {
  /** The notes show while there is a day. */
  day: string | null;
  onClose: () => void;
  onChanged: () => void;
};

/** A day in half-hours, to write notes into; what has a note can't be booked. */
export function DayNotes({ day, onClose, onChanged }: Props) {
  const shown = useLastValue(day);
  // Each opening loads the day anew and starts without an open editor.
  const [last, setLast] = useState({ day, openings: 0 });
  if (last.day !== day) setLast({ day, openings: last.openings + (day ? 1 : 0) });
  if (!shown) return null;
  return (
    <Notes
      key={last.openings}
      day={shown}
      visible={!!day}
      onClose={onClose}
      onChanged={onChanged}
    />
  );
}

type NotesProps = Omit<Props, 'day'> & { day: string; visible: boolean };

function Notes({ day, visible, onClose, onChanged }: NotesProps) {
  const styles = useDayNotesStyles();
  const { t } = useI18n();
  const { theme } = useTheme();
  const { entries, reminders, save, askToRemove, toggle } = useDayNotes(day, onChanged);
  const [edited, setEdited] = useState<string | null>(null);
  const close = () => {
    setEdited(null);
    onClose();
  };

  const isOn = reminders.value.length > 0;
  const isLocked = toggle.isBusy || (!isOn && !entries.value.length);
  const reminderSwitch = (
    <Pressable
      onPress={() => toggle.run(!isOn)}
      disabled={isLocked}
      role="switch"
      aria-checked={isOn}
      aria-disabled={isLocked}
      aria-label={t('screens.calendar.reminders.offset')}
      style={[styles.reminder, isLocked && styles.locked]}
    >
      <Icon
        name={isOn ? 'notifications' : 'notifications-outline'}
        size={20}
        color={isOn ? theme.colors.primary : theme.colors.textSecondary}
      />
      <Track isOn={isOn} />
    </Pressable>
  );

  return (
    <FullLayer visible={visible} onClose={close} title={formatDate(day)} end={reminderSwitch}>
      <Text style={styles.subtitle}>{t('screens.calendar.dayNotes.subtitle')}</Text>
      {entries.isLoading ? (
        <ContentState state="loading" />
      ) : (
        <ScrollView contentContainerStyle={styles.list} keyboardShouldPersistTaps="handled">
          {entries.hasFailed && (
            <View style={styles.failed} role="alert">
              <Text style={styles.failedText}>{t('common.labels.loadFailed')}</Text>
              <Button
                title={t('common.labels.tryAgain')}
                onPress={entries.reload}
                kind="quiet"
                isSmall
              />
            </View>
          )}
          {dayNoteCells.map((cell) => (
            <NoteRow
              key={cell.start}
              time={cell.start}
              entry={entryIn(entries.value, day, cell)}
              editor={
                edited === cell.start && (
                  <NoteEditor
                    onSave={async (text) => {
                      await save(cell, text);
                      setEdited(null);
                    }}
                    onClose={() => setEdited(null)}
                  />
                )
              }
              onWrite={() => setEdited(cell.start)}
              onDelete={askToRemove}
            />
          ))}
        </ScrollView>
      )}
    </FullLayer>
  );
}

const createDayNotesStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    reminder: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    locked: { opacity: 0.45 },
    subtitle: {
      paddingHorizontal: spacing.lg,
      paddingBottom: spacing.sm,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
    },
    list: { gap: 6, paddingHorizontal: spacing.lg, paddingBottom: 64 },
    failed: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    failedText: { flex: 1, color: colors.text, fontSize: fontSize.md },
  });

const useDayNotesStyles = makeStyles(createDayNotesStyles);
