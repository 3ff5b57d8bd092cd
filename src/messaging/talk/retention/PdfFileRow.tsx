import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Button } from '../../../ui/Button';
import { FileName } from '../../../ui/FileName';
import { IconButton } from '../../../ui/IconButton';
import { useCardStyles } from '../../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import type { ExportedPdfFile } from '../../api/conversationExport';
import { pesoLeggibile } from './retentionRows';
import type { RetentionState } from './useRetention';

/** To the second: two exports of one conversation are told apart by it. */
const localTime = (mtime: number) =>
  new Date(mtime).toLocaleString(undefined, { dateStyle: 'short', timeStyle: 'medium' });

type Props = { file: ExportedPdfFile; retention: RetentionState };

/** An exported conversation: one button opens it, the bin deletes it at once. */
export function PdfFileRow({ file, retention }: Props) {
  const card = useCardStyles();
  const styles = usePdfFileRowStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { path, name, size, mtime } = file;
  const open = t('screens.talk.settingsPanel.messages.open');
  const weight = pesoLeggibile(size);
  return (
    <View style={[card.surface, styles.row]}>
      <View style={styles.texts}>
        <FileName name={name} style={styles.name} />
        <Text style={styles.note}>{mtime ? `${weight} · ${localTime(mtime)}` : weight}</Text>
      </View>
      <Button
        isSmall
        kind="quiet"
        title={open}
        label={`${open}: ${name}`}
        onPress={() => retention.openViewer(path)}
      />
      <IconButton
        icon="trash-outline"
        label={`${t('common.delete')}: ${name}`}
        onPress={() => retention.rimuoviPdf(file)}
        color={theme.colors.error}
      />
    </View>
  );
}

const createPdfFileRowStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    row: {
      minHeight: 64,
      flexDirection: 'row',
      alignItems: 'center',
      paddingLeft: spacing.md,
      paddingRight: spacing.xs,
      paddingVertical: spacing.sm,
    },
    texts: { flex: 1, minWidth: 0, gap: 2, marginRight: spacing.sm },
    name: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
    },
    note: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 19 },
  });

const usePdfFileRowStyles = makeStyles(createPdfFileRowStyles);
