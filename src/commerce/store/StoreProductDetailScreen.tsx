import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import {
  Alert,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native';
import { useI18n } from '../../i18n';
import type { ProductDetail } from '../../server/contracts/store.ts';
import { Button } from '../../ui/Button';
import { ContentState } from '../../ui/loading/ContentState';
import { failureText } from '../../ui/loading/failureText';
import { useAction } from '../../ui/loading/useAction';
import { useListLoad } from '../../ui/loading/useListLoad';
import { openRoute } from '../../ui/navigation/navigate';
import type { MainRoutes } from '../../ui/navigation/routes';
import { Page } from '../../ui/page/Page';
import { Card } from '../../ui/rows/Card';
import { makeStyles, type Theme } from '../../ui/theme';
import { goldText } from '../gold';
import { getWalletErrorKind, WalletError } from '../walletFailure';
import { Stage } from './Stage';
import { StoreApi } from './StoreApi';

const coins = (amount: number) => `${amount.toFixed(4)} Ʋ`;

/** One product of the shop, to buy with coins. */
export function StoreProductDetailScreen() {
  const { t } = useI18n();
  const { type, id, packName } = useRoute<RouteProp<MainRoutes, 'StoreProductDetail'>>().params;
  const key = type === 'emoji_pack' ? { type, pack_name: packName } : { type, id };
  const isKnown = type === 'emoji_pack' ? !!packName : !!id;
  const { data, error, reload } = useListLoad(() => StoreApi.getDetail(key), {
    name: 'product',
    failedText: t('screens.store.productDetail.loadFailed'),
    subject: `${type} ${id ?? packName}`,
  });

  const bar = { title: t('screens.store.productDetail.title'), end: null };
  if (!isKnown || (!data && error !== null))
    return (
      <Page {...bar} isList>
        <ContentState
          state="failed"
          icon="storefront-outline"
          title={isKnown ? (error ?? '') : t('screens.store.productDetail.invalidParams')}
          action={
            isKnown
              ? {
                  title: t('screens.store.productDetail.retry'),
                  icon: 'refresh',
                  onPress: () => void reload(),
                }
              : undefined
          }
        />
      </Page>
    );
  if (!data)
    return (
      <Page {...bar} isList>
        <ContentState state="loading" title={t('screens.store.productDetail.loading')} />
      </Page>
    );
  return (
    <Product detail={data.detail} balance={Number(data.walletBalanceVay) || 0} reload={reload} />
  );
}

type Props = { detail: ProductDetail; balance: number; reload: () => Promise<void> };

function Product({ detail, balance, reload }: Props) {
  const styles = useStoreProductDetailStyles();
  const { t } = useI18n();
  const navigation = useNavigation();
  const { width, height } = useWindowDimensions();
  const { type, name, price_vay, price_eur, quantity, creator, is_owned, can_afford } = detail;
  const isFree = price_vay <= 0;
  const lacksCoins = !isFree && !can_afford;

  const buy = useAction(async () => {
    try {
      const { id, pack_name } = detail;
      await StoreApi.purchase(type === 'emoji_pack' ? { type, pack_name } : { type, id });
      await reload();
      Alert.alert(t('screens.store.title'), t('screens.store.productDetail.purchaseSuccess'));
    } catch (failure) {
      if (failure instanceof WalletError && failure.code === 'INSUFFICIENT_VAY_COIN')
        return openRoute('BuyVayCoin');
      const isLocked = getWalletErrorKind(failure) === 'team';
      const text = isLocked
        ? t('wallet.accessDenied.teamRequired')
        : failureText(failure, t('screens.store.productDetail.purchaseFailed'));
      // Coins rest without a plan, so that is what is missing.
      const seePlans = {
        text: t('screens.subscription.title'),
        onPress: () => openRoute('Subscription'),
      };
      const later = { text: t('common.close'), style: 'cancel' } as const;
      Alert.alert(t('screens.store.title'), text, isLocked ? [later, seePlans] : undefined);
    }
  });

  const row = (label: string, value: string, look?: StyleProp<TextStyle>) => (
    <View style={styles.row}>
      <Text style={styles.label}>{`${label}:`}</Text>
      <Text style={[styles.value, look]}>{value}</Text>
    </View>
  );
  const mainTitle = () => {
    if (is_owned) return t('screens.store.productDetail.alreadyOwned');
    return t(`screens.store.productDetail.${lacksCoins ? 'buyVayCoin' : 'buyNow'}`);
  };
  const showCreations = (maker: NonNullable<typeof creator>) =>
    openRoute('Shop', {
      creatorFilter: maker,
      sourceTab: type === 'mask' ? 'masks' : 'backgrounds',
    });

  return (
    <Page
      title={t('screens.store.productDetail.title')}
      end={null}
      foot={
        <View style={styles.buttons}>
          <View style={styles.main}>
            <Button
              title={mainTitle()}
              busyTitle={t('screens.store.productDetail.processing')}
              busy={buy.isBusy}
              disabled={is_owned}
              onPress={lacksCoins ? () => openRoute('BuyVayCoin') : () => void buy.run()}
            />
          </View>
          <View style={styles.other}>
            <Button
              title={t('screens.store.modal.close')}
              kind="quiet"
              disabled={buy.isBusy}
              onPress={() => navigation.goBack()}
            />
          </View>
        </View>
      }
    >
      <Card style={[styles.stage, { height: Math.min(width - 32, height * 0.44, 480) }]}>
        <Stage
          type={type}
          picture={detail.image_url ?? ''}
          emojis={detail.items?.map(({ url_emoji }) => url_emoji)}
          isLarge
        />
      </Card>
      <Card>
        <Text style={styles.name} role="heading" aria-level={2}>
          {name}
        </Text>
        <View>
          {row(
            t('screens.store.productDetail.price'),
            isFree ? t('screens.store.free') : coins(price_vay),
            styles.price,
          )}
          {!isFree &&
            row(t('screens.store.productDetail.priceEur'), `${(price_eur || 0).toFixed(2)}€`)}
          {row(t('screens.store.productDetail.yourBalance'), coins(balance))}
          {quantity > 0 && row(t('screens.store.productDetail.remaining'), String(quantity))}
        </View>
      </Card>
      {!!creator?.name && (type === 'mask' || type === 'background') && (
        <Button
          title={t('screens.store.modal.seeCreations', { creator: creator.name })}
          kind="quiet"
          icon="chevron-forward"
          iconAtEnd
          onPress={() => showCreations(creator)}
        />
      )}
    </Page>
  );
}

const createStoreProductDetailStyles = (theme: Theme) => {
  const { colors, spacing, fontSize, fontWeight } = theme;
  return StyleSheet.create({
    stage: { padding: 0, overflow: 'hidden' },
    name: {
      color: colors.text,
      fontSize: fontSize.xxl,
      lineHeight: 30,
      fontWeight: fontWeight.bold,
      textTransform: 'uppercase',
    },
    row: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.md,
      borderTopWidth: 1,
      borderTopColor: colors.hairline,
    },
    label: {
      flex: 1,
      color: colors.textSecondary,
      fontSize: fontSize.sm,
      lineHeight: 18,
      letterSpacing: 0.6,
      textTransform: 'uppercase',
    },
    value: {
      color: colors.text,
      fontSize: fontSize.base,
      lineHeight: 22,
      fontWeight: fontWeight.semibold,
      fontVariant: ['tabular-nums'],
    },
    price: { color: goldText(theme), fontSize: fontSize.lg, fontWeight: fontWeight.bold },
    buttons: { flexDirection: 'row', gap: spacing.sm },
    main: { flex: 2 },
    other: { flex: 1 },
  });
};

const useStoreProductDetailStyles = makeStyles(createStoreProductDetailStyles);
