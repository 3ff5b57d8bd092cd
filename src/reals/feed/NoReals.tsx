import { StyleSheet, View } from 'react-native';
import { useI18n } from '../../i18n';
import { ContentState } from '../../ui/loading/ContentState';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { HEADER_HEIGHT } from '../../ui/ScrollVisibility';
import { useStore } from '../store';
import { useFeed } from './feed';
import { MyRealsBar } from './MyRealsBar';

/** Stands in the list's place, and says why there is none. */
export function NoReals() {
  const { t } = useI18n();
  const feed = useFeed();
  const room = useRoomBelow();
  const error = useStore(feed.store, (state) => state.error);
  const isOwn = useStore(feed.store, ({ query }) => query.showMyReals);
  return (
    <View style={[styles.frame, { paddingBottom: room }]}>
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
          action={{
            title: t('common.labels.tryAgain'),
            icon: 'refresh',
            onPress: feed.refresh,
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, paddingTop: HEADER_HEIGHT } });
