import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '../auth/AuthProvider';
import { useI18n } from '../i18n';
import { AppBackground } from '../ui/AppBackground';
import { ContentState } from '../ui/loading/ContentState';
import { useSlowly } from '../ui/loading/useSlowly';
import { FeedHeader } from './feed/FeedHeader';
import { FeedList } from './feed/FeedList';
import { createFeed, FeedContext, useFeed } from './feed/feed';
import { NoReals } from './feed/NoReals';
import { useCover } from './feed/useCover';
import { PanelHost } from './panels/PanelHost';
import { published } from './published';
import { useStore } from './store';

/** The app's first tab: everybody's posts. */
export function RealsScreen() {
  const { token, user } = useAuth();
  const [feed] = useState(() => createFeed(token));
  feed.setReader({ token, userId: Number(user?.id_utilisateur ?? user?.user_id) || 0 });
  // A link may have opened another screen over it: then nothing is loaded or drawn until it shows.
  const isFocused = useIsFocused();
  const [isSeen, setSeen] = useState(isFocused);
  if (isFocused && !isSeen) setSeen(true);
  useEffect(() => {
    if (isSeen) void feed.fetchReals();
  }, [feed, isSeen]);
  useEffect(() => published.subscribe(() => void feed.fetchReals()), [feed]);
  useCover(feed);
  return (
    <FeedContext value={feed}>
      <AppBackground>
        {isSeen && <Content />}
        <PanelHost />
      </AppBackground>
    </FeedContext>
  );
}

function Content() {
  const { t } = useI18n();
  const { store } = useFeed();
  const isWaiting = useStore(store, ({ isLoading, reals }) => isLoading && !reals.length);
  const hasAnswer = useStore(store, (state) => state.hasAnswer);
  const hasReals = useStore(store, ({ reals }) => reals.length > 0);
  const isSlow = useSlowly(isWaiting);
  if (isSlow) return <ContentState state="loading" title={t('screens.reals.loading')} />;
  if (!hasAnswer) return null;
  return (
    <View style={styles.content}>
      <FeedHeader />
      <View style={styles.content} role="main">
        {hasReals ? <FeedList /> : <NoReals />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
