import { FlashList } from '@shopify/flash-list';
import { StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { hasNamedFolders } from '../../../platform/keptFiles';
import { ErrorLine } from '../../../ui/form/ErrorLine';
import { InfoBubble } from '../../../ui/layers/InfoBubble';
import { ContentState } from '../../../ui/loading/ContentState';
import { makeStyles, type Theme, useTheme } from '../../../ui/theme';
import type { ExportedPdfFile } from '../../api/conversationExport';
import { PdfFileRow } from './PdfFileRow';
import { RetentionCard } from './RetentionCard';
import type { RetentionRow } from './retentionRows';
import type { RetentionState } from './useRetention';

type Item =
  | { type: 'heading'; key: string; title: string; note?: string | undefined }
  | { type: 'conversation'; key: string; row: RetentionRow }
  | { type: 'pdf'; key: string; file: ExportedPdfFile };

/** Each conversation and group with how long its messages stay, and the exported PDFs. */
export function RetentionTab({ retention }: { retention: RetentionState }) {
  const styles = useRetentionTabStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const { progress, error, rows, openRetentionTab } = retention;
  const items = useItems(retention);
  if (progress === 'loading')
    return <ContentState state="loading" title={t('screens.talk.settingsPanel.loading')} />;
  if (progress === 'unloaded' && rows.length === 0)
    return (
      <ContentState
        state="failed"
        title={t('screens.talk.settingsPanel.messages.loadError')}
        action={{
          title: t('common.labels.tryAgain'),
          icon: 'refresh',
          onPress: openRetentionTab,
        }}
      />
    );

  const title = t('screens.talk.settingsPanel.messages.title');
  return (
    <>
      <View style={styles.header}>
        <Text style={styles.title} role="heading" aria-level={2}>
          {title}
        </Text>
        <InfoBubble
          title={title}
          text={<RetentionNotes />}
          size={22}
          color={theme.colors.primary}
        />
      </View>
      <ErrorLine text={error && t(`screens.talk.settingsPanel.messages.${error}`)} />
      <FlashList
        data={items}
        extraData={retention}
        keyExtractor={({ key }) => key}
        getItemType={({ type }) => type}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => {
          if (item.type === 'conversation')
            return (
              <View style={styles.row}>
                <RetentionCard row={item.row} retention={retention} />
              </View>
            );
          if (item.type === 'pdf')
            return (
              <View style={styles.row}>
                <PdfFileRow file={item.file} retention={retention} />
              </View>
            );
          return (
            <View style={styles.heading}>
              <Text style={styles.section} role="heading" aria-level={3}>
                {item.title}
              </Text>
              {item.note !== undefined && <Text style={styles.note}>{item.note}</Text>}
            </View>
          );
        }}
      />
    </>
  );
}

function useItems({ rows, pdfFiles }: RetentionState): Item[] {
  const { t } = useI18n();
  const of = (type: RetentionRow['type']): Item[] =>
    rows
      .filter((row) => row.type === type)
      .map((row) => ({ type: 'conversation', key: row.key, row }));
  const [chats, groups] = [of('chat'), of('group')];
  const heading = (
    name: 'chatsTitle' | 'groupsTitle' | 'filesTitle',
    ...notes: unknown[]
  ): Item => ({
    type: 'heading',
    key: name,
    title: t(`screens.talk.settingsPanel.messages.${name}`),
    note: notes.filter(Boolean).join('\n') || undefined,
  });
  return [
    heading('chatsTitle', !chats.length && t('screens.talk.settingsPanel.messages.empty')),
    ...chats,
    ...(groups.length ? [heading('groupsTitle'), ...groups] : []),
    heading(
      'filesTitle',
      hasNamedFolders && t('screens.talk.settingsPanel.messages.filesFolder'),
      !pdfFiles.length && t('screens.talk.settingsPanel.messages.filesEmpty'),
    ),
    ...pdfFiles.map((file): Item => ({ type: 'pdf', key: file.path, file })),
  ];
}

function RetentionNotes() {
  const styles = useRetentionTabStyles();
  const { t } = useI18n();
  return (
    <>
      {(['intro', 'sideNote', 'groupNote', 'signedNote'] as const).map((name) => (
        <Text key={name}>{`${t(`screens.talk.settingsPanel.messages.${name}`)}\n\n`}</Text>
      ))}
      <Text style={styles.strong}>{t('screens.talk.settingsPanel.messages.cgu')}</Text>
    </>
  );
}

const createRetentionTabStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    header: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingHorizontal: spacing.xs,
    },
    title: {
      flex: 1,
      color: colors.text,
      fontSize: fontSize.lg,
      lineHeight: 24,
      fontWeight: fontWeight.semibold,
    },
    section: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      fontWeight: fontWeight.semibold,
      marginLeft: spacing.xs,
      marginBottom: spacing.sm,
    },
    list: { paddingBottom: spacing.lg },
    row: { paddingBottom: spacing.sm },
    heading: { paddingTop: spacing.lg },
    note: {
      color: colors.textMuted,
      fontSize: fontSize.md,
      lineHeight: 20,
      marginLeft: spacing.xs,
      marginBottom: spacing.sm,
    },
    strong: { color: colors.text, fontWeight: fontWeight.semibold },
  });

const useRetentionTabStyles = makeStyles(createRetentionTabStyles);
