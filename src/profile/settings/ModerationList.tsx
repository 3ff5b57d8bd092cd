import { FlashList } from '@shopify/flash-list';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { formatDay } from '../../ui/format/dates';
import type { IconName } from '../../ui/icons/Icon';
import { ContentState } from '../../ui/loading/ContentState';
import { useListLoad } from '../../ui/loading/useListLoad';
import { Page } from '../../ui/page/Page';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { CardRow } from '../../ui/rows/CardRow';

type Entry = {
  id: number;
  title: string;
  subtitle?: string;
  /** When it was decided. */
  date: string;
  picture: ReactNode;
};

type Props = {
  title: string;
  dateLabel: string;
  actionTitle: string;
  empty: { icon: IconName; title: string; text: string };
  load: () => Promise<Entry[]>;
  /** Takes the decision back. */
  undo: (id: number) => Promise<unknown>;
};

const dateOf = (text: string) => {
  const time = Date.parse(text);
  return Number.isNaN(time) ? text : formatDay(time);
};

/** Decisions of the person about others, each with a way back. */
export function ModerationList(props: Props) {
  const { title, dateLabel, actionTitle, empty, load, undo } = props;
  const { t } = useI18n();
  const room = useRoomBelow();
  const { data, error, isRefreshing, refresh, reload } = useListLoad(load, {
    name: title,
    failedText: t('common.labels.loadFailed'),
  });
  const [undone, setUndone] = useState<ReadonlySet<Entry>>(new Set());
  const [busy, setBusy] = useState<number | null>(null);

  const handleUndo = async (entry: Entry) => {
    if (busy !== null) return;
    setBusy(entry.id);
    try {
      await undo(entry.id);
      setUndone((before) => new Set(before).add(entry));
    } catch (failure) {
      // The entry stays, and with it its button.
      console.warn(`Error in ${title}:`, failure);
    }
    setBusy(null);
  };

  const content = () => {
    if (!data && error === null) return <ContentState state="loading" />;
    if (!data)
      return (
        <ContentState
          state="failed"
          title={t('common.labels.loadFailed')}
          text={error ?? undefined}
          action={{ title: t('common.labels.tryAgain'), icon: 'refresh', onPress: reload }}
        />
      );
    const entries = data.filter((entry) => !undone.has(entry));
    if (entries.length === 0) return <ContentState state="empty" {...empty} />;
    return (
      <FlashList
        data={entries}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <CardRow
            picture={item.picture}
            title={item.title}
            subtitle={[item.subtitle, `${dateLabel} ${dateOf(item.date)}`]
              .filter(Boolean)
              .join('\n')}
            action={
              <Button
                title={actionTitle}
                label={`${actionTitle}: ${item.title}`}
                kind="quiet"
                isSmall
                busy={busy === item.id}
                onPress={() => void handleUndo(item)}
              />
            }
          />
        )}
        ItemSeparatorComponent={Gap}
        contentContainerStyle={{
          paddingHorizontal: 16,
          paddingTop: 8,
          paddingBottom: room + 16,
        }}
        refreshing={isRefreshing}
        onRefresh={refresh}
      />
    );
  };
  return (
    <Page title={title} end={null} isList>
      {content()}
    </Page>
  );
}

const Gap = () => <View style={{ height: 8 }} />;
