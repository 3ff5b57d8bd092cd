import { FlashList, type ListRenderItem, type ViewToken } from '@shopify/flash-list';
import { useEffect, useState } from 'react';
import { RefreshControl, StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { Button } from '../../ui/Button';
import { ContentState } from '../../ui/loading/ContentState';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { HEADER_HEIGHT, useScrollVisibility } from '../../ui/ScrollVisibility';
import { useTheme } from '../../ui/theme';
import { type Real, zonesOf } from '../records';
import { useStore } from '../store';
import { type Feed, useFeed } from './feed';
import { isPendingList } from './feedRules';
import { MyRealsBar } from './MyRealsBar';
import { RealCard } from './RealCard';

/** The posts, or why there are none. */
export function FeedList() {
  const { t } = useI18n();
  const { theme } = useTheme();
  const feed = useFeed();
  const { handleScroll } = useScrollVisibility();
  const room = useRoomBelow();
  const reals = useStore(feed.store, (state) => state.reals);
  const error = useStore(feed.store, (state) => state.error);
  const isRefreshing = useStore(feed.store, (state) => state.isRefreshing);
  const isPending = useStore(feed.store, ({ shownQuery }) => isPendingList(shownQuery));
  const isOwn = useStore(feed.store, ({ query }) => query.showMyReals);
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLED_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  const retry = {
    title: t('common.labels.tryAgain'),
    icon: 'refresh',
    onPress: feed.refresh,
  } as const;

  if (!reals.length)
    return (
      <View style={[styles.empty, { paddingBottom: room }]}>
        {isOwn && <MyRealsBar />}
        {error === null ? (
          <ContentState
            state="empty"
            icon="film-outline"
            title={t('screens.reals.empty')}
            text={t('screens.reals.emptyDesc')}
          />
        ) : (
          <ContentState
            state="failed"
            title={t('screens.reals.loadFailed')}
            text={error}
            action={retry}
          />
        )}
      </View>
    );
  return (
    <FlashList
      data={reals}
      renderItem={isPending ? renderPending : renderReal}
      keyExtractor={keyExtractor}
      getItemType={typeOf}
      drawDistance={isSettled ? DRAW_DISTANCE : 0}
      ListHeaderComponent={
        <>
          {isOwn && <MyRealsBar />}
          {error !== null && (
            <View style={styles.failed} role="alert">
              <Button
                kind="quiet"
                {...retry}
                title={`${t('screens.reals.loadFailed')}. ${retry.title}`}
              />
            </View>
          )}
        </>
      }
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

const styles = StyleSheet.create({
  empty: { flex: 1, paddingTop: HEADER_HEIGHT },
  failed: { paddingHorizontal: 16, paddingBottom: 12 },
});
