import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useI18n } from '../../i18n';
import { ErrorLine } from '../../ui/form/ErrorLine';
import { useAction } from '../../ui/loading/useAction';
import { RoundButton } from '../../ui/RoundButton';
import { makeStyles, type Theme } from '../../ui/theme';

type Props = { onSave: (text: string) => Promise<unknown>; onClose: () => void };

/** Writes a note into a free half-hour. */
export function NoteEditor({ onSave, onClose }: Props) {
  const styles = useNoteEditorStyles();
  const { t } = useI18n();
  const [text, setText] = useState('');
  const save = useAction(async () => {
    if (text.trim()) await onSave(text.trim());
  });
  return (
    <View style={styles.editor}>
      <View style={styles.row}>
        <TextInput
          autoFocus
          value={text}
          onChangeText={(typed) => {
            save.clearError();
            setText(typed);
          }}
          onSubmitEditing={() => save.run()}
          maxLength={255}
          placeholder={t('screens.calendar.dayNotes.placeholder')}
          placeholderTextColor={styles.placeholder.color}
          aria-label={t('screens.calendar.reminders.note')}
          style={styles.field}
        />
        <RoundButton
          icon="checkmark"
          label={t('screens.calendar.reminders.save')}
          onPress={() => save.run()}
          size={36}
          disabled={save.isBusy || !text.trim()}
          busy={save.isBusy}
        />
        <RoundButton icon="close" label={t('common.buttons.cancel')} onPress={onClose} size={36} />
      </View>
      <ErrorLine text={save.error} />
    </View>
  );
}

const createNoteEditorStyles = ({ colors, spacing, borderRadius, fontSize }: Theme) =>
  StyleSheet.create({
    editor: { flex: 1 },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    field: {
      flex: 1,
      minWidth: 0,
      minHeight: 40,
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.md,
      borderWidth: 1,
      borderColor: colors.primary,
      backgroundColor: colors.bgInput,
      color: colors.text,
      fontSize: fontSize.base,
      outlineWidth: 0,
    },
    placeholder: { color: colors.textSecondary },
  });

const useNoteEditorStyles = makeStyles(createNoteEditorStyles);
