import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { FileName } from '../../../ui/FileName';
import { Icon } from '../../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import type { ExportedPdfFile } from '../../api/conversationExport';
import { useTalkStyles } from '../talkStyles';
import { pesoLeggibile } from './retentionRows';
import type { RetentionState } from './useRetention';

const localTime = (mtime: number) =>
  new Date(mtime).toLocaleString(undefined, { dateStyle: 'short', timeStyle: 'short' });

/** An exported conversation: a touch opens it, the bin deletes it at once. */
export function PdfFileRow({
  file,
  retention,
}: {
  file: ExportedPdfFile;
  retention: RetentionState;
}) {
  const shared = useTalkStyles();
  const styles = usePdfFileRowStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { path, name, size, mtime } = file;
  const open = t('screens.talk.settingsPanel.messages.open');
  return (
    <View style={[shared.card, styles.row]}>
      <Icon name="document-text" size={24} color={theme.colors.primary} />
      <View style={shared.texts}>
        <FileName name={name} style={styles.name} />
        <Text style={shared.note} numberOfLines={1}>
          {mtime ? `${pesoLeggibile(size)} · ${localTime(mtime)}` : pesoLeggibile(size)}
        </Text>
      </View>
      <Pressable
        onPress={() => retention.openViewer(path)}
        role="button"
        aria-label={`${open}: ${name}`}
        style={({ pressed }) => [styles.open, pressed && shared.pressed]}
      >
        <Text style={styles.openText}>{open}</Text>
      </Pressable>
      <Pressable
        onPress={() => retention.rimuoviPdf(file)}
        role="button"
        aria-label={`${t('common.delete')}: ${name}`}
        style={({ pressed }) => [styles.bin, pressed && shared.pressed]}
      >
        <Icon name="trash-outline" size={20} color={theme.colors.error} />
      </Pressable>
    </View>
  );
}

const createPdfFileRowStyles = ({ colors, spacing, borderRadius, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      marginBottom: spacing.sm,
      paddingLeft: spacing.md,
      paddingVertical: spacing.sm,
    },
    name: { color: colors.text, fontSize: fontSize.md, fontWeight: fontWeight.medium },
    open: {
      minHeight: 40,
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      borderRadius: borderRadius.full,
      backgroundColor: colors.primaryAlpha(0.12),
    },
    openText: { color: colors.primary, fontSize: fontSize.md, fontWeight: fontWeight.semibold },
    bin: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  });

const usePdfFileRowStyles = makeStyles(createPdfFileRowStyles);
