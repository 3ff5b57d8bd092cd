import { FlashList, type ViewToken } from '@shopify/flash-list';
import { useCallback, useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useI18n } from '../../i18n';
import type { LiveRoom } from '../../server/contracts/live.ts';
import { Icon } from '../../ui/icons/Icon';
import { Layer } from '../../ui/layers/Layer';
import { LivePage } from './LivePage';
import { keepPages } from './rooms';

type Props = {
  /** The live to open with; null hides the viewer. */
  first: string | null;
  rooms: readonly LiveRoom[];
  onUnlock: (room: LiveRoom) => void;
  onClose: () => void;
};

/** Browsers stop a swipe at the next page only if each page asks for it. */
const SNAP = { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as object;

/** The lives on the whole screen, one below the other. */
export function ImmersiveLiveFeed({ first, ...props }: Props) {
  const { t } = useI18n();
  return (
    <Layer
      visible={first !== null}
      onClose={props.onClose}
      label={t('vayLive.liveNow')}
      animation="slide"
    >
      {first !== null && <Pages key={first} first={first} {...props} />}
    </Layer>
  );
}

function Pages({ first, rooms, onUnlock, onClose }: Props & { first: string }) {
  const { t } = useI18n();
  const { height } = useWindowDimensions();
  const [pages, setPages] = useState(rooms);
  const [seen, setSeen] = useState(rooms);
  if (seen !== rooms) {
    setSeen(rooms);
    setPages(keepPages(pages, rooms));
  }
  const start = Math.max(
    0,
    pages.findIndex(({ room_code }) => room_code === first),
  );
  const [current, setCurrent] = useState(start);

  const look = useRef(({ viewableItems }: { viewableItems: ViewToken<LiveRoom>[] }) => {
    const index = viewableItems[0]?.index;
    if (typeof index === 'number') setCurrent(index);
  });
  const renderItem = useCallback(
    ({ item, index }: { item: LiveRoom; index: number }) => (
      <View style={SNAP}>
        <LivePage
          key={item.room_code}
          room={item}
          height={height}
          isCurrent={index === current}
          isNear={Math.abs(index - current) <= 1}
          onUnlock={onUnlock}
          onClose={onClose}
        />
      </View>
    ),
    [height, current, onUnlock, onClose],
  );

  return (
    <View style={styles.screen}>
      <FlashList
        data={pages as LiveRoom[]}
        keyExtractor={({ room_code }) => room_code}
        renderItem={renderItem}
        extraData={current}
        initialScrollIndex={start}
        pagingEnabled
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onViewableItemsChanged={look.current}
        viewabilityConfig={{ itemVisiblePercentThreshold: 60 }}
      />
      <View style={styles.close}>
        <Pressable
          role="button"
          aria-label={t('common.close')}
          onPress={onClose}
          style={({ pressed }) => [styles.disc, pressed && styles.pressed]}
        >
          <Icon name="close" size={22} color="#f8fafc" />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#020617' },
  close: { position: 'absolute', top: 14, right: 12 },
  disc: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.2)',
    backgroundColor: 'rgba(2,6,23,0.62)',
  },
  pressed: { opacity: 0.75 },
});
