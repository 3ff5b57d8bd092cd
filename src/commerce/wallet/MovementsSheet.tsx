import { FlashList } from '@shopify/flash-list';
import { ActivityIndicator } from 'react-native';
import { useI18n } from '../../i18n';
import { Sheet } from '../../ui/layers/Sheet';
import { ContentState } from '../../ui/loading/ContentState';
import { GOLD } from '../gold';
import { usePages } from '../usePages';
import { VayCoinApi } from '../VayCoinApi';
import { WalletFailure } from '../WalletFailure';
import { listed, MovementRow } from './MovementRow';

type Props = { visible: boolean; onClose: () => void };

/** Every movement, as far back as somebody scrolls. */
export function MovementsSheet({ visible, onClose }: Props) {
  const { t } = useI18n();
  return (
    <Sheet visible={visible} onClose={onClose} title={t('wallet.vaycoin.recentTx')} isTall>
      <Movements />
    </Sheet>
  );
}

const AT_ONCE = 100;

const loadPage = async (page: number) => {
  const { transactions, total } = await VayCoinApi.getTransactions(page, AT_ONCE);
  return { rows: listed(transactions), hasMore: page * AT_ONCE < total };
};

function Movements() {
  const { t } = useI18n();
  const { rows, failure, loads, restart, loadMore } = usePages(loadPage);
  if (failure) return <WalletFailure failure={failure} onRetry={restart} />;
  if (!rows) return <ContentState state="loading" />;
  if (rows.length === 0)
    return <ContentState state="empty" icon="receipt-outline" title={t('wallet.vaycoin.noTx')} />;
  return (
    <FlashList
      data={rows}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <MovementRow movement={item} />}
      onEndReached={loadMore}
      ListFooterComponent={loads === 'more' ? <ActivityIndicator color={GOLD} /> : null}
    />
  );
}
