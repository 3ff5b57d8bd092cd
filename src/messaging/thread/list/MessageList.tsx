import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon } from '../../../ui/icons/Icon';
import { ContentState } from '../../../ui/loading/ContentState';
import type { OlderPage } from '../history/useHistory';
import type { ThreadMessage, ThreadSource } from '../source';
import { useThreadStyles } from '../threadStyles';
import type { Waiting } from '../writing/writing';
import { RowList } from './RowList';
import type { RowListHandle } from './rowList';
import { rowsOf } from './rows';

/** Nearer to the newest message than this, the view counts as being there. */
const NEAR_NEWEST = 120;

type Props = {
  messages: readonly ThreadMessage[];
  waiting: readonly Waiting[];
  older: OlderPage;
  onLoadOlder: () => void;
  follows: ThreadSource['follows'];
  /** Kept up to date: whether the newest messages are in view. */
  isAtEnd: RefObject<boolean>;
  emptyText: string;
};

/** The messages, those on their way at their end, and the way back to the newest. */
export function MessageList({
  messages,
  waiting,
  older,
  onLoadOlder,
  follows,
  isAtEnd,
  emptyText,
}: Props) {
  const styles = useThreadStyles();
  const { t } = useI18n();
  const list = useRef<RowListHandle>(null);
  /** The newest message when the reader went up; nothing while they are at the end. */
  const [leftAt, setLeftAt] = useState<number | null>(null);
  const rows = rowsOf(messages, waiting);
  const newest = rows.at(-1);
  const followed = useRef(newest?.key);
  const isFocused = useIsFocused();

  // Whoever comes back finds the history loaded anew, from its newest end.
  useEffect(() => {
    if (isFocused && follows === 'always') list.current?.scrollToNewest(false);
  }, [isFocused, follows]);

  const newestKey = newest?.key;
  const isOwn = newest?.message.is_mine;
  useEffect(() => {
    if (followed.current === newestKey) return;
    followed.current = newestKey;
    if (follows === 'atEnd' && !isAtEnd.current && !isOwn) return;
    const frame = requestAnimationFrame(() => list.current?.scrollToNewest(false));
    return () => cancelAnimationFrame(frame);
  }, [newestKey, isOwn, follows, isAtEnd]);

  const look = (distance: number) => {
    isAtEnd.current = distance <= NEAR_NEWEST;
    if (isAtEnd.current) setLeftAt(null);
    else setLeftAt((before) => before ?? messages.at(-1)?.id ?? 0);
  };

  if (!rows.length)
    return (
      <View style={styles.emptyContainer}>
        <ContentState
          state="empty"
          icon="chatbubbles-outline"
          title={t('screens.conversation.empty')}
          text={emptyText}
        />
      </View>
    );
  const unseen =
    leftAt === null ? 0 : messages.filter(({ id, is_mine }) => id > leftAt && !is_mine).length;
  return (
    <View style={styles.content}>
      <RowList ref={list} rows={rows} older={older} onLoadOlder={onLoadOlder} onMove={look} />
      {leftAt !== null && (
        <Pressable
          onPress={() => list.current?.scrollToNewest(true)}
          role="button"
          aria-label={unseen ? undefined : t('common.labels.newestMessage')}
          style={({ pressed }) => [styles.newMessagesButton, pressed && styles.pressed]}
        >
          <Icon name="arrow-down" size={22} color="#fff" />
          {unseen > 0 && (
            <Text style={styles.newMessagesText}>
              {`${unseen} ${t('screens.groupChat.newMessages')}`}
            </Text>
          )}
        </Pressable>
      )}
    </View>
  );
}
