import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { useI18n } from '../../../i18n';
import { Icon } from '../../../ui/icons/Icon';
import { ContentState } from '../../../ui/loading/ContentState';
import type { OlderPage } from '../history/useHistory';
import type { ThreadMessage } from '../source';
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
};

/** The messages, those on their way at their end, and the way back to the newest. */
export function MessageList({ messages, waiting, older, onLoadOlder }: Props) {
  const styles = useThreadStyles();
  const { t } = useI18n();
  const list = useRef<RowListHandle>(null);
  const [showsJump, setShowsJump] = useState(false);
  const rows = rowsOf(messages, waiting);
  const newest = rows.at(-1)?.key;
  const followed = useRef(newest);
  const isFocused = useIsFocused();

  // Whoever comes back finds the history loaded anew, from its newest end.
  useEffect(() => {
    if (isFocused) list.current?.scrollToNewest(false);
  }, [isFocused]);

  // Every message that comes in or goes out brings the view to it, wherever the reader was.
  useEffect(() => {
    if (followed.current === newest) return;
    followed.current = newest;
    const frame = requestAnimationFrame(() => list.current?.scrollToNewest(false));
    return () => cancelAnimationFrame(frame);
  }, [newest]);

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
      <RowList
        ref={list}
        rows={rows}
        older={older}
        onLoadOlder={onLoadOlder}
        onMove={(distance) => setShowsJump(distance > NEAR_NEWEST)}
      />
      {showsJump && (
        <Pressable
          onPress={() => list.current?.scrollToNewest(true)}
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
