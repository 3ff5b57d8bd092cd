import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useI18n } from '../../i18n';
import { scriptClient } from '../../server/client';
import { ChipRow } from '../../ui/ChipRow';
import { Icon } from '../../ui/icons/Icon';
import { ContentState } from '../../ui/loading/ContentState';
import { useListLoad } from '../../ui/loading/useListLoad';
import { openRoute } from '../../ui/navigation/navigate';
import { Page } from '../../ui/page/Page';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme, useTheme } from '../../ui/theme';
import { coinCount } from '../coinCount';
import { WalletFailure } from '../WalletFailure';
import { needsWallet } from '../walletFailure';
import { PackCard } from './PackCard';
import { PayPalService } from './PayPalService';
import { filterPacks, type PackFilter } from './packs';

const offers = scriptClient('/store/ApiSubscription.php', needsWallet);

const FILTERS: PackFilter[] = ['all', 'starter', 'pro', 'creator'];

/** The coin packs on offer. What is in the wallet is asked for by itself, so neither hides the other. */
export function BuyVayCoinScreen() {
  const styles = useBuyVayCoinStyles();
  const { t } = useI18n();
  const { colors } = useTheme().theme;
  const [filter, setFilter] = useState<PackFilter>('all');
  const failedText = t('wallet.common.error');
  // A payment whose end got lost is closed by this question: its coins are there before the packs.
  const balance = useListLoad(PayPalService.getBalance, { name: 'balance', failedText });
  const offer = useListLoad(() => offers.read('vay_coin_packs'), { name: 'packs', failedText });
  const refresh = () => {
    balance.refresh();
    offer.refresh();
  };

  const bar = {
    title: t('screens.buyVayCoin.title'),
    showTitle: false,
    rightOverride: {
      icon: 'receipt-outline',
      label: t('screens.purchaseHistory.headerTitle'),
      onPress: () => openRoute('PurchaseHistory'),
    },
  } as const;

  if (!offer.data)
    return (
      <Page {...bar} isList>
        {offer.failure ? (
          <WalletFailure failure={offer.failure} onRetry={refresh} />
        ) : (
          <ContentState state="loading" />
        )}
      </Page>
    );

  const { packs, userSubscription } = offer.data;
  const shown = filterPacks(packs, filter);
  return (
    <Page {...bar} refresh={{ isRefreshing: offer.isRefreshing, onRefresh: refresh }}>
      <Card style={styles.head}>
        <Image source={COIN} style={styles.coin} />
        <View style={styles.texts}>
          <Text style={styles.title}>{t('screens.buyVayCoin.title')}</Text>
          <Text style={styles.subtitle}>{t('screens.buyVayCoin.subtitle')}</Text>
        </View>
        <View style={styles.pills}>
          <Pill
            name={t('screens.buyVayCoin.walletBalance')}
            value={balance.data === undefined ? '…' : `${coinCount(balance.data)} Ʋ`}
          />
          <Pill name={t('screens.buyVayCoin.subscriptionId')} value={String(userSubscription)} />
        </View>
      </Card>
      <View style={styles.chips}>
        <ChipRow
          chips={FILTERS.map((value) => ({
            value,
            label: t(`screens.buyVayCoin.filters.${value}`),
          }))}
          selected={filter}
          onSelect={setFilter}
        />
      </View>
      <View style={styles.info}>
        <Icon name="information-circle-outline" size={22} color={colors.primary} />
        <Text style={styles.infoText}>{t('screens.buyVayCoin.infoText')}</Text>
      </View>
      {shown.map((pack) => (
        <PackCard
          key={pack.id_abonnement}
          pack={pack}
          onBuy={() => openRoute('PayPalPayment', { pack })}
        />
      ))}
      {shown.length === 0 && (
        <ContentState
          state="empty"
          icon="wallet-outline"
          title={t('screens.buyVayCoin.empty')}
          text={t('screens.buyVayCoin.emptyDesc')}
          action={{
            title: t('screens.subscription.title'),
            onPress: () => openRoute('Subscription'),
          }}
        />
      )}
      <View style={styles.safe}>
        <Icon name="shield-checkmark-outline" size={18} color={colors.textSecondary} />
        <Text style={styles.subtitle}>{t('screens.buyVayCoin.securePayments')}</Text>
      </View>
    </Page>
  );
}

function Pill({ name, value }: { name: string; value: string }) {
  const styles = useBuyVayCoinStyles();
  return (
    <Text style={styles.pill}>
      {`${name}: `}
      <Text style={styles.value}>{value}</Text>
    </Text>
  );
}

const COIN = require('../../../assets/images/store/coin.webp');

const createBuyVayCoinStyles = ({ colors, spacing, fontSize, fontWeight }: Theme) =>
  StyleSheet.create({
    head: { overflow: 'hidden' },
    coin: { position: 'absolute', top: -26, right: -22, width: 104, height: 104 },
    texts: { gap: spacing.xs, paddingRight: 84 },
    title: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
    },
    subtitle: { color: colors.textSecondary, fontSize: fontSize.md, lineHeight: 20 },
    pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    pill: {
      overflow: 'hidden',
      paddingHorizontal: spacing.md,
      paddingVertical: 8,
      borderRadius: 18,
      color: colors.textMuted,
      backgroundColor: colors.surface2,
      fontSize: fontSize.md,
      lineHeight: 18,
    },
    value: {
      color: colors.text,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    // The chips scroll from edge to edge.
    chips: { marginHorizontal: -spacing.lg },
    info: {
      flexDirection: 'row',
      gap: spacing.md,
      padding: spacing.md,
      borderRadius: 12,
      backgroundColor: colors.primaryAlpha(0.1),
    },
    infoText: { flex: 1, color: colors.textMuted, fontSize: fontSize.md, lineHeight: 20 },
    safe: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
      paddingVertical: spacing.md,
    },
  });

const useBuyVayCoinStyles = makeStyles(createBuyVayCoinStyles);
