import { Alert, Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { useAction } from '../../ui/loading/useAction';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { BioField } from '../BioField';
import { ProfileApi } from '../ProfileApi';

/** What the back end writes for people without words of their own. */
const NO_BIO = 'add description';

type Props = {
  description: string;
  /** What is being written; null while nothing is. The hub keeps it while the panel is closed. */
  draft: string | null;
  onDraft: (draft: string | null) => void;
  onSaved: (description: string) => void;
};

/** One's words about oneself, changed where they stand. */
export function Bio({ description, draft, onDraft, onSaved }: Props) {
  const styles = useBioStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { run: handleSaveDescription, isBusy } = useAction(async () => {
    if (draft === null) return;
    try {
      await ProfileApi.updateProfile({ description_profile: draft });
    } catch {
      Alert.alert('Error', 'Failed to save description');
      return;
    }
    onSaved(draft);
    onDraft(null);
  });
  if (draft === null) {
    const isMissing = !description || description === NO_BIO;
    return (
      <Pressable
        onPress={() => onDraft(description)}
        role="button"
        style={({ pressed }) => [styles.words, pressed && styles.pressed]}
      >
        {isMissing && <Icon name="add-circle-outline" size={18} color={theme.colors.primary} />}
        <Text style={[styles.text, isMissing && styles.prompt]}>
          {isMissing ? t('screens.editProfile.bio') : description}
        </Text>
      </Pressable>
    );
  }
  return (
    <View style={styles.editor}>
      <BioField value={draft} onChangeText={onDraft} autoFocus />
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button title={t('common.buttons.cancel')} kind="quiet" onPress={() => onDraft(null)} />
        </View>
        <View style={styles.button}>
          <Button title={t('common.buttons.save')} onPress={handleSaveDescription} busy={isBusy} />
        </View>
      </View>
    </View>
  );
}

const createBioStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    words: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    pressed: { opacity: 0.75 },
    text: {
      flexShrink: 1,
      color: colors.textMuted,
      fontSize: fontSize.base,
      lineHeight: 22,
      textAlign: 'center',
    },
    prompt: { color: colors.primary, fontWeight: fontWeight.semibold },
    editor: { alignSelf: 'stretch', gap: spacing.md },
    buttons: { flexDirection: 'row', gap: spacing.md },
    button: { flex: 1 },
  });

const useBioStyles = makeStyles(createBioStyles);
