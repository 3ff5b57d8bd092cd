import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { ErrorLine } from '../../ui/form/ErrorLine';
import type { Action } from '../../ui/loading/useAction';
import { Segments } from '../../ui/Segments';
import { TextField } from '../../ui/TextField';
import { makeStyles, type Theme } from '../../ui/theme';
import { TimeField } from '../time/TimeField';

export type ReminderDraft = {
  /** The reminder that is being changed; none while the form makes a new one. */
  id: number | null;
  time: string;
  note: string;
  /** Minutes before the time. */
  lead: number;
};

const LEADS = [
  { value: 10, label: '10 min' },
  { value: 30, label: '30 min' },
  { value: 60, label: '1 h' },
  { value: 1440, label: '24 h' },
];

type Props = {
  draft: ReminderDraft;
  onChange: (draft: ReminderDraft) => void;
  save: Action<[]>;
  onClose: () => void;
};

export function ReminderForm({ draft, onChange, save, onClose }: Props) {
  const styles = useReminderFormStyles();
  const { t } = useI18n();
  const change = (part: Partial<ReminderDraft>) => {
    save.clearError();
    onChange({ ...draft, ...part });
  };
  return (
    <View style={styles.form}>
      <TimeField
        label={t('screens.calendar.reminders.time')}
        value={draft.time}
        onChange={(time) => change({ time })}
      />
      <TextField
        label={t('screens.calendar.reminders.note')}
        value={draft.note}
        onChangeText={(note) => change({ note })}
        maxLength={2000}
        multiline
      />
      <View>
        <Text style={styles.label} aria-hidden>
          {t('screens.calendar.reminders.offset')}
        </Text>
        <Segments
          label={t('screens.calendar.reminders.offset')}
          segments={LEADS}
          selected={draft.lead}
          onSelect={(lead) => change({ lead })}
        />
      </View>
      <ErrorLine text={save.error} />
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button title={t('common.buttons.cancel')} onPress={onClose} kind="quiet" />
        </View>
        <View style={styles.button}>
          <Button
            title={t('screens.calendar.reminders.save')}
            onPress={() => save.run()}
            busy={save.isBusy}
          />
        </View>
      </View>
    </View>
  );
}

const createReminderFormStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    form: { gap: spacing.md },
    label: {
      marginBottom: 6,
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 18,
      fontWeight: fontWeight.medium,
    },
    buttons: { flexDirection: 'row', gap: spacing.sm },
    button: { flex: 1 },
  });

const useReminderFormStyles = makeStyles(createReminderFormStyles);
