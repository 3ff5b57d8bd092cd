import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useImperativeHandle, useRef } from 'react';
import { useThreadStyles } from '../threadStyles';
import { MessageRow } from './MessageRow';
import { OlderMessages } from './OlderMessages';
import { LONGEST_RIDE, type RowListProps } from './rowList';
import type { Row } from './rows';

/**
 * On phones the messages are drawn upside down with the newest first. So the list opens at the
 * newest one, and older pages come in at its end: added at its start, each of them would lay out and
 * draw every row anew, which takes a slow phone a fifth of a second in the middle of a scroll.
 */
export function RowList({ ref, rows, older, onLoadOlder, onMove }: RowListProps) {
  const styles = useThreadStyles();
  const list = useRef<FlashListRef<Row>>(null);
  useImperativeHandle(ref, () => ({
    scrollToNewest: (animated) => {
      const { current } = list;
      if (animated && (current?.getAbsoluteLastScrollOffset() ?? 0) > LONGEST_RIDE)
        current?.scrollToOffset({ offset: LONGEST_RIDE, animated: false });
      current?.scrollToOffset({ offset: 0, animated });
    },
  }));
  return (
    <FlashList
      ref={list}
      inverted
      data={[...rows].reverse()}
      renderItem={renderMessage}
      keyExtractor={keyExtractor}
      getItemType={typeOf}
      maintainVisibleContentPosition={IN_PLACE}
      ListFooterComponent={<OlderMessages page={older} onLoad={onLoadOlder} />}
      onEndReached={onLoadOlder}
      onEndReachedThreshold={2}
      onScroll={({ nativeEvent }) => onMove(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.messagesTurned}
    />
  );
}

/** The newest end stays where it is by itself. */
const IN_PLACE = { disabled: true };

const renderMessage = ({ item }: { item: Row }) => <MessageRow row={item} />;
const keyExtractor = ({ key }: Row) => key;
/** Rows are used again for rows of the same build. */
const typeOf = ({ kind, message }: Row) => `${kind} ${message.is_mine}`;
