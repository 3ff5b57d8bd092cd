import { FlashList } from '@shopify/flash-list';
import { ActivityIndicator, View } from 'react-native';
import { useI18n } from '../../i18n';
import { ContentState } from '../../ui/loading/ContentState';
import { Page } from '../../ui/page/Page';
import { useRoomBelow } from '../../ui/page/roomBelow';
import { useTheme } from '../../ui/theme';
import { usePages } from '../usePages';
import { WalletFailure } from '../WalletFailure';

import { PayPalService } from './PayPalService';
import { PurchaseCard } from './PurchaseCard';

const loadPage = async (wanted: number) => {
  const { transactions, pagination } = await PayPalService.getHistory(wanted);
  return { rows: transactions, hasMore: pagination.page < pagination.totalPages };
};

/** The coin packs that were bought. */
export function PurchaseHistoryScreen() {
  const { t } = useI18n();
  const { spacing, colors } = useTheme().theme;
  const room = useRoomBelow();
  const { rows: purchases, failure, loads, restart, loadMore } = usePages(loadPage);

  const content = () => {
    if (loads === 'first')
      return <ContentState state="loading" title={t('screens.purchaseHistory.loading')} />;
    if (failure || !purchases)
      return (
        <WalletFailure
          failure={failure}
          fallback="screens.purchaseHistory.error"
          onRetry={restart}
          retryTitle={t('screens.purchaseHistory.retry')}
        />
      );
    if (purchases.length === 0)
      return (
        <ContentState
          state="empty"
          icon="receipt-outline"
          title={t('screens.purchaseHistory.empty')}
          text={t('screens.purchaseHistory.emptyDesc')}
        />
      );
    return (
      <FlashList
        data={purchases}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <PurchaseCard purchase={item} />}
        ItemSeparatorComponent={Gap}
        contentContainerStyle={{
          paddingHorizontal: spacing.lg,
          paddingTop: spacing.sm,
          paddingBottom: room + spacing.lg,
        }}
        onEndReached={loadMore}
        onEndReachedThreshold={0.3}
        refreshing={false}
        onRefresh={restart}
        ListFooterComponent={
          loads === 'more' ? <ActivityIndicator color={colors.primary} style={FOOT} /> : null
        }
      />
    );
  };
  return (
    <Page title={t('screens.purchaseHistory.headerTitle')} end={null} isList>
      {content()}
    </Page>
  );
}

const Gap = () => <View style={{ height: 12 }} />;
const FOOT = { margin: 16 };
