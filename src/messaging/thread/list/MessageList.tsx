import { useIsFocused } from '@react-navigation/native';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { InvertedListHead } from '../../../platform/invertedList';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/icons/Icon';
import { ContentState } from '../../../ui/loading/ContentState';
import { useTheme } from '../../../ui/theme';
import type { OlderPage } from '../history/useHistory';
import type { ThreadMessage } from '../source';
import { useThreadStyles } from '../threadStyles';
import type { Waiting } from '../writing/writing';
import { MessageRow } from './MessageRow';
import { type Row, rowsOf } from './rows';

/** Nearer to the newest message than this, the view counts as being there. */
const NEAR_NEWEST = 120;
/** A longer way back is shortened: drawing every message on it would take seconds. */
const LONGEST_RIDE = 1500;

type Props = {
  messages: readonly ThreadMessage[];
  waiting: readonly Waiting[];
  older: OlderPage;
  onLoadOlder: () => void;
};

/**
 * The messages, drawn upside down with the newest first. So the list opens at the newest one, and
 * older pages come in at its end: added at its start, each of them would lay out and draw every row
 * anew, which takes a slow phone a fifth of a second in the middle of a scroll.
 */
export function MessageList({ messages, waiting, older, onLoadOlder }: Props) {
  const styles = useThreadStyles();
  const { t } = useI18n();
  const list = useRef<FlashListRef<Row>>(null);
  const [showsJump, setShowsJump] = useState(false);
  const rows = rowsOf(messages, waiting);
  const newest = waiting.at(-1)?.key ?? messages.at(-1)?.id ?? 0;
  const followed = useRef(newest);
  const isFocused = useIsFocused();

  // Whoever comes back finds the history loaded anew, from its newest end.
  useEffect(() => {
    if (isFocused) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isFocused]);

  // Every message that comes in or goes out brings the view to it, wherever the reader was.
  useEffect(() => {
    if (followed.current === newest) return;
    followed.current = newest;
    const frame = requestAnimationFrame(() =>
      list.current?.scrollToOffset({ offset: 0, animated: false }),
    );
    return () => cancelAnimationFrame(frame);
  }, [newest]);

  const scrollToNewest = () => {
    const { current } = list;
    if ((current?.getAbsoluteLastScrollOffset() ?? 0) > LONGEST_RIDE)
      current?.scrollToOffset({ offset: LONGEST_RIDE, animated: false });
    current?.scrollToOffset({ offset: 0, animated: true });
  };

  if (!rows.length)
    return (
      <View style={styles.emptyContainer}>
        <ContentState
          state="empty"
          icon="chatbubbles-outline"
          title={t('screens.conversation.empty')}
          text={t('screens.conversation.emptyDesc')}
        />
      </View>
    );
  return (
    <View style={styles.content}>
      <FlashList
        ref={list}
        inverted
        ListHeaderComponent={InvertedListHead}
        data={rows}
        renderItem={renderMessage}
        keyExtractor={keyExtractor}
        getItemType={typeOf}
        maintainVisibleContentPosition={IN_PLACE}
        ListFooterComponent={<OlderMessages page={older} onLoad={onLoadOlder} />}
        onEndReached={onLoadOlder}
        onEndReachedThreshold={2}
        onScroll={({ nativeEvent }) => setShowsJump(nativeEvent.contentOffset.y > NEAR_NEWEST)}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.messagesList}
      />
      {showsJump && (
        <Pressable
          onPress={scrollToNewest}
          role="button"
          aria-label={t('common.labels.newestMessage')}
          style={({ pressed }) => [styles.newMessagesButton, pressed && styles.pressed]}
        >
          <Icon name="arrow-down" size={22} color="#fff" />
        </Pressable>
      )}
    </View>
  );
}

/** What the reader finds at the oldest end when the messages before it are slow to come. */
function OlderMessages({ page, onLoad }: { page: OlderPage; onLoad: () => void }) {
  const styles = useThreadStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  if (page === 'none') return null;
  return (
    <View style={styles.older}>
      {page === 'loading' && <ActivityIndicator color={theme.colors.primary} />}
      {page === 'failed' && (
        <Button kind="quiet" icon="refresh" title={t('common.labels.tryAgain')} onPress={onLoad} />
      )}
    </View>
  );
}

/** The newest end stays where it is by itself. */
const IN_PLACE = { disabled: true };

const renderMessage = ({ item }: { item: Row }) => <MessageRow row={item} />;
const keyExtractor = ({ key }: Row) => key;
/** Rows are used again for rows of the same build. */
const typeOf = ({ kind, message }: Row) => `${kind} ${message.is_mine}`;
