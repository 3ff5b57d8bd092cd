import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { isBrowser } from '../../platform/device';
import { Button } from '../../ui/Button';
import { Icon } from '../../ui/icons/Icon';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { useStore } from '../store';
import { useFeed } from './feed';
import { MyRealsBar } from './MyRealsBar';

/** Over the first post: the choice among one's own, and whether the latest load went wrong. */
export function ListHead() {
  const styles = useListHeadStyles();
  const { theme } = useTheme();
  const { t } = useI18n();
  const feed = useFeed();
  const error = useStore(feed.store, (state) => state.error);
  const isOwn = useStore(feed.store, ({ query }) => query.showMyReals);
  const isRefreshing = useStore(feed.store, (state) => state.isRefreshing);
  return (
    <>
      {isOwn && <MyRealsBar />}
      {/* Browsers have no spinner of their own for a list that loads anew. */}
      {isBrowser && isRefreshing && <ActivityIndicator color={theme.colors.primary} />}
      {error !== null && (
        <View style={styles.failed} role="alert">
          <Icon name="cloud-offline-outline" size={20} style={styles.text} />
          <Text style={[styles.text, styles.words]}>{t('screens.reals.loadFailed')}</Text>
          <Button isSmall title={t('common.labels.tryAgain')} onPress={feed.refresh} />
        </View>
      )}
    </>
  );
}

const createListHeadStyles = ({ colors, spacing, fontSize }: Theme) =>
  StyleSheet.create({
    failed: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      marginHorizontal: spacing.lg,
      marginBottom: spacing.md,
      padding: spacing.md,
      borderRadius: 16,
      borderWidth: 1,
      borderColor: colors.borderLight,
      backgroundColor: colors.panelSurface,
    },
    text: { color: colors.text },
    words: { flex: 1, fontSize: fontSize.md, lineHeight: 20 },
  });

const useListHeadStyles = makeStyles(createListHeadStyles);
