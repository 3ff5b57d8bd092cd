import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import { useNavigation } from '@react-navigation/native';
import {
  FlashList,
  type FlashListRef,
  type ListRenderItem,
  type ViewToken,
} from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { RefreshControl } from 'react-native';
import type { TabRoutes } from '../../ui/navigation/routes';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { HEADER_HEIGHT, useScrollVisibility } from '../../ui/ScrollVisibility';
import { useTheme } from '../../ui/theme';
import { published } from '../published';
import { type Real, zonesOf } from '../records';
import { useStore } from '../store';
import { type Feed, useFeed } from './feed';
import { isPendingList } from './feedRules';
import { ListHead } from './ListHead';
import { RealCard } from './RealCard';

/** The posts. */
export function FeedList() {
  const { theme } = useTheme();
  const feed = useFeed();
  const { handleScroll } = useScrollVisibility();
  const room = useRoomBelow();
  const reals = useStore(feed.store, (state) => state.reals);
  const isRefreshing = useStore(feed.store, (state) => state.isRefreshing);
  const isPending = useStore(feed.store, ({ shownQuery }) => isPendingList(shownQuery));
  const list = useTop(feed);
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <FlashList
      ref={list}
      data={reals}
      renderItem={isPending ? renderPending : renderReal}
      keyExtractor={keyExtractor}
      getItemType={typeOf}
      drawDistance={isSettled ? DRAW_DISTANCE : 0}
      ListHeaderComponent={ListHead}
      onViewableItemsChanged={({ viewableItems }) => noteView(feed, viewableItems)}
      viewabilityConfig={VIEWABILITY}
      onScroll={handleScroll}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      refreshControl={
        <RefreshControl
          refreshing={isRefreshing}
          onRefresh={feed.refresh}
          progressViewOffset={HEADER_HEIGHT}
          tintColor={theme.colors.primary}
          colors={[theme.colors.primary]}
        />
      }
      contentContainerStyle={{ paddingTop: HEADER_HEIGHT, paddingBottom: room }}
    />
  );
}

/** Brings the list to its top when it shows something else, or when its tab is pressed once more. */
function useTop(feed: Feed) {
  const list = useRef<FlashListRef<Real>>(null);
  const navigation = useNavigation<BottomTabNavigationProp<TabRoutes>>();
  const shownQuery = useStore(feed.store, (state) => state.shownQuery);
  const error = useStore(feed.store, (state) => state.error);

  const toTop = useEffectEvent((animated: boolean) =>
    list.current?.scrollToOffset({ offset: 0, animated }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each other list, and to be seen with each failure
  useEffect(() => {
    toTop(false);
  }, [shownQuery, error]);
  useEffect(() => published.subscribe(() => toTop(false)), []);
  useEffect(
    () =>
      navigation.addListener('tabPress', () => {
        if (!navigation.isFocused()) return;
        toTop(true);
        void feed.refresh();
      }),
    [navigation, feed],
  );
  return list;
}

/** Far enough for the fastest flick; the feed holds 20 posts. */
const DRAW_DISTANCE = 1200;
/** At first only what shows is drawn, so that it shows sooner. */
const SETTLED_AFTER_MS = 600;

const VIEWABILITY = { itemVisiblePercentThreshold: 30 };

const renderReal: ListRenderItem<Real> = ({ item }) => <RealCard real={item} isPending={false} />;
const renderPending: ListRenderItem<Real> = ({ item }) => <RealCard real={item} isPending />;

const keyExtractor = ({ id_real }: Real) => String(id_real);

/** Cards of one kind take over each other's parts. */
const typeOf = (real: Real) => (zonesOf(real) ? 'zones' : real.video_url ? 'video' : 'photo');

const noteView = ({ view }: Feed, tokens: ViewToken<Real>[]) =>
  view.set({ inView: new Set(tokens.map(({ item }) => item.id_real)) });
